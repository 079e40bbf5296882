/*
 * Serves generated files under /made/ by trying a table of patterns, each with its content type
 * and its maker. The captured part of the address goes to the maker, and the first file that
 * results is sent. The return value is false only for addresses outside /made/.
 */
import type { ServerResponse } from 'node:http'
import { apiDocumentation } from './apiDocumentation'
import { documentPage } from './documents'
import { healthPicture } from './healthPicture'
import { sprayConfiguration } from './sprayConfiguration'
import { weeklyReport } from './weeklyReport'
import { workbook } from './workbook'

type Make = (name: string) => Buffer | string | undefined

const makers: [RegExp, string, Make][] = [
  [/^\/made\/weekly-report\/(.+)\.pdf$/, 'application/pdf', weeklyReport],
  [/^\/made\/api\/(redoc)$/, 'text/html; charset=utf-8', apiDocumentation],
  [/^\/made\/document\/([\w-]+)$/, 'text/html; charset=utf-8', documentPage],
  [/^\/made\/spray-configuration\/(.+)\.csv$/, 'text/csv; charset=utf-8', sprayConfiguration],
  [/^\/made\/workbook\/(.+)\.xlsx$/, 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet', workbook],
  [/^\/made\/health\/(.+)$/, 'image/svg+xml', healthPicture],
]

/** Files that follow from the farms as they are now. */
export function serveMade(response: ServerResponse, address: string): boolean {
  if (!address.startsWith('/made/')) return false
  for (const [path, type, make] of makers) {
    const name = path.exec(address)?.[1]
    const file = name && make(name)
    // No match, undefined and an empty text all move on to the next maker, and to a 404 after the
    // last.
    if (!file) continue
    response.writeHead(200, { 'content-type': type, 'cache-control': 'no-cache' }).end(file)
    return true
  }
  response.writeHead(404).end()
  return true
}
