import { execFileSync } from 'node:child_process'
import { cpSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { serveFolder } from '../../demo/files'
import { listen } from '../../demo/listen'
import { createDemoServer } from '../../demo/server'

declare global {
  interface Window {
    /** What the page has reported as an error since it began. */
    faults: string[]
  }
}

/** Runs in the page before all else: WebKit's driver doesn't tell of errors, and its stacks don't name them. */
function collectFaults() {
  window.faults = []
  console.error = (...parts) => window.faults.push(parts.flatMap((part) => [part, part?.stack]).join(' '))
  addEventListener(
    'error',
    ({ error, message, target }) =>
      window.faults.push(message ? `${message} ${error?.stack}` : `Missing: ${(target as Element).outerHTML}`),
    true,
  )
  addEventListener('unhandledrejection', (event) =>
    // The app may say that it is none.
    setTimeout(() => event.defaultPrevented || window.faults.push(`${event.reason} ${event.reason?.stack}`)),
  )
}

/** A fresh build, whose page collects its faults, with a demo backend. Gives its address. */
export async function openFarm() {
  const root = path.resolve(import.meta.dirname, '../..')
  const folder = path.join(root, '.cache/webkit')
  const page = path.join(folder, 'index.html')
  execFileSync(process.execPath, ['scripts/build.mjs'], { cwd: root, stdio: 'inherit' })
  rmSync(folder, { recursive: true, force: true })
  cpSync(path.join(root, 'dist'), folder, { recursive: true })
  const start = readFileSync(page, 'utf8')
  writeFileSync(
    page,
    start.replace('<head>', (head) => `${head}<script>(${collectFaults})()</script>`),
  )
  return `http://localhost:${await listen(createDemoServer(serveFolder(folder)), 0)}`
}
