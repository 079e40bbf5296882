/*
 * Merges the texts of all areas into JSON files and hands them to the app both in development and
 * in a build. `config` puts hashes and the English start texts into the code as constants,
 * `configureServer` answers requests under /i18n, and `generateBundle` emits the same files. They
 * share the merged set in `files`, which is made at first need and dropped when a text file
 * changes.
 */
import type { Plugin } from 'vite'
import { faults } from './faults.ts'
import { hashOf, LANGUAGES, readSources, startTable, textFiles, wholeTable } from './merge.ts'

/** What the page says before the app has started. */
const LATE_START = ['load_slow', 'load_slow_help', 'try_again']

/** Serves and emits the texts of each language, merged from the areas: /i18n/hi.json, /i18n/pages.hi.json and so on. */
export function texts(): Plugin {
  let files: Record<string, string> | undefined
  const current = () => (files ??= textFiles())

  return {
    name: 'texts',
    config() {
      // Tests have their texts before they start.
      if (process.env.VITEST) return
      const sources = readSources()
      const versions = Object.entries(current()).map(([name, text]) => [name, hashOf(text)])
      const hashes = LANGUAGES.map((code) => [code, hashOf(JSON.stringify(wholeTable(sources, code)))])
      return {
        define: {
          __TEXT_VERSIONS__: JSON.stringify(Object.fromEntries(versions)),
          __TABLE_HASHES__: JSON.stringify(Object.fromEntries(hashes)),
          __START_TEXTS__: JSON.stringify(startTable(sources, 'en')),
        },
      }
    },
    transformIndexHtml() {
      const sources = readSources()
      const texts = LANGUAGES.map((code) => {
        const table = startTable(sources, code)
        return [code, LATE_START.map((key) => table[key])]
      })
      const children = JSON.stringify(Object.fromEntries(texts))
      return [{ tag: 'script', attrs: { type: 'application/json', id: 'late-start' }, children, injectTo: 'body' }]
    },
    configureServer(server) {
      // The prefix is taken off before the handler runs, so `/i18n/hi.json?v=1` is looked up as
      // `hi.json`. Unknown names go on to the next handler.
      server.middlewares.use('/i18n', (request, response, next) => {
        const text = current()[request.url?.split('?')[0]?.slice(1) ?? '']
        if (text === undefined) return next()
        response.setHeader('content-type', 'application/json')
        response.setHeader('cache-control', 'no-cache')
        response.end(text)
      })
      server.watcher.on('all', (_, file) => {
        if (!/[\\/]src[\\/].*[\\/]\w\w\.json$/.test(file)) return
        // The next request merges anew; without this the reloaded page would get the old texts.
        files = undefined
        server.ws.send({ type: 'full-reload' })
      })
    },
    generateBundle() {
      const found = faults(readSources())
      // Throws, so a build with faults emits no texts.
      if (found.length) this.error(`Texts:\n  ${found.join('\n  ')}`)
      for (const [name, source] of Object.entries(current())) {
        this.emitFile({ type: 'asset', fileName: `i18n/${name}`, source })
      }
    },
  }
}
