import { createHash } from 'node:crypto'
import { readFile, stat } from 'node:fs/promises'
import type { IncomingMessage, ServerResponse } from 'node:http'
import path from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'
import { atHost, pagePolicy, settingsIn } from './policy'
import { sendBytes } from './sendBytes'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.csv': 'text/csv; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
}
const COMPRESSED = /text|javascript|json|svg|wasm/
const compress = promisify(gzip)

interface Served {
  type: string
  body: Buffer
  zipped?: Buffer
  tag: string
  changed: number
}

const served = new Map<string, Served>()
const looks = new Map<string, Promise<Served | undefined>>()

/** Reads and compresses a file once for each change of it. */
async function look(file: string): Promise<Served | undefined> {
  const found = await stat(file).catch(() => undefined)
  if (!found?.isFile()) return undefined
  const known = served.get(file)
  if (known?.changed === found.mtimeMs) return known
  const body = await readFile(file)
  const type = TYPES[path.extname(file).toLowerCase()] ?? 'application/octet-stream'
  const fresh: Served = {
    type,
    body,
    zipped: COMPRESSED.test(type) ? await compress(body) : undefined,
    tag: `"${createHash('sha1').update(body).digest('base64url')}"`,
    changed: found.mtimeMs,
  }
  served.set(file, fresh)
  return fresh
}

/** One look at the file for all who ask for it meanwhile. */
function load(file: string) {
  const found = looks.get(file) ?? look(file).finally(() => looks.delete(file))
  looks.set(file, found)
  return found
}

/** Bundles and texts carry a hash in their address; pages and settings are asked about each time. */
const lifetime = (address: string) =>
  /^\/(assets|i18n)\//.test(address)
    ? 'public, max-age=31536000, immutable'
    : /\.(html|json)$|\/[^.]*$/.test(address)
      ? 'no-cache'
      : 'public, max-age=3600'

/** Answers with a file of the folder, or tells that there is none. */
export async function sendFile(folder: string, address: string, request: IncomingMessage, response: ServerResponse) {
  const file = path.join(folder, path.normalize(`/${address}`))
  const found = await load(file)
  if (!found) return false
  response.setHeader('content-type', found.type)
  response.setHeader('cache-control', lifetime(address))
  response.setHeader('etag', found.tag)
  response.setHeader('x-content-type-options', 'nosniff')
  response.setHeader('vary', 'accept-encoding')
  if (request.headers['if-none-match'] === found.tag) {
    response.writeHead(304).end()
    return true
  }
  // Parts are those of the file as it is.
  const { range, 'accept-encoding': encodings } = request.headers
  const zipped = !range && /\bgzip\b/.test(String(encodings)) ? found.zipped : undefined
  if (zipped) response.setHeader('content-encoding', 'gzip')
  sendBytes(request, response, zipped ?? found.body)
  return true
}

/** Addresses of pages may hold dots, as in /lat/19.99: what a browser wants it for tells more, a known type as well. */
export function isPage(address: string, request: IncomingMessage) {
  const wanted = request.headers['sec-fetch-dest'] ?? 'document'
  return /^(document|iframe)$/.test(String(wanted)) && !(path.extname(address).toLowerCase() in TYPES)
}

/** The built client: its files, and its page at every other address. */
export function serveFolder(folder: string) {
  let made: { page?: Served; settings?: Served; policy: string } | undefined

  /** The page's policy, made anew once the page or its settings change. */
  async function policy() {
    const [page, settings] = await Promise.all(
      ['index.html', 'settings.json'].map((name) => load(path.join(folder, name))),
    )
    if (!made || made.page !== page || made.settings !== settings)
      made = { page, settings, policy: pagePolicy(String(page?.body), settingsIn(String(settings?.body))) }
    return made.policy
  }

  return async (request: IncomingMessage, response: ServerResponse, address: string) => {
    const isStart = /^\/(index\.html)?$/.test(address)
    if (!isStart && (await sendFile(folder, address, request, response))) return
    if (isStart || isPage(address, request)) {
      response.setHeader('content-security-policy', atHost(await policy(), request.headers.host))
      if (await sendFile(folder, '/index.html', request, response)) return
    }
    response.writeHead(404).end()
  }
}
