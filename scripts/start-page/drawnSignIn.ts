import { execFile } from 'node:child_process'
import { readFile, writeFile } from 'node:fs/promises'
import path from 'node:path'
import { promisify } from 'node:util'
import type { Plugin } from 'vite'

/** Puts the sign-in into the start page as the built app draws it: it shows, and can be filled in, before the app is there. */
export function drawnSignIn(): Plugin {
  let root = ''
  return {
    name: 'drawn-sign-in',
    apply: 'build',
    configResolved(config) {
      root = config.root
    },
    async writeBundle({ dir = '' }) {
      const page = path.join(dir, 'index.html')
      const draw = path.join(root, 'scripts/start-page/draw.mjs')
      try {
        const { stdout } = await promisify(execFile)(process.execPath, [draw, dir], { timeout: 30_000 })
        const html = await readFile(page, 'utf8')
        await writeFile(
          page,
          html.replace('<template id="sign-in">', (template) => template + stdout),
        )
      } catch (error) {
        // The app starts without it, only later.
        this.warn(`The sign-in could not be drawn ahead. ${String((error as { stderr?: string }).stderr).slice(-300)}`)
      }
    },
  }
}
