import type { Plugin } from 'vite'
import { LANGUAGES, mergedTable, type Language } from './merge'

/** Serves and emits one table per language, merged from the areas: /i18n/en.json and so on. */
export function texts(): Plugin {
  return {
    name: 'texts',
    configureServer(server) {
      server.middlewares.use('/i18n', (request, response, next) => {
        const code = request.url?.match(/^\/(\w\w)\.json/)?.[1] as Language
        if (!LANGUAGES.includes(code)) return next()
        response.setHeader('content-type', 'application/json')
        response.end(JSON.stringify(mergedTable(code)))
      })
    },
    generateBundle() {
      for (const code of LANGUAGES) {
        this.emitFile({ type: 'asset', fileName: `i18n/${code}.json`, source: JSON.stringify(mergedTable(code)) })
      }
    },
  }
}
