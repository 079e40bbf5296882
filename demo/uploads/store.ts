import { randomBytes } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'

interface Kept {
  name: string
  type: string
  bytes: Buffer
}

/** All stored files together; the oldest go first. */
const ROOM = 512 * 1024 * 1024
const PATH = /\/uploads\/([\w-]{22})(\.\w+)?$/

/** What a browser may show in place; the rest it saves. */
const endings: Record<string, string> = {
  'image/jpeg': '.jpg',
  'image/png': '.png',
  'image/webp': '.webp',
  'image/gif': '.gif',
  'video/mp4': '.mp4',
  'video/quicktime': '.mov',
  'audio/mpeg': '.mp3',
  'audio/mp4': '.m4a',
  'audio/webm': '.weba',
  'audio/ogg': '.ogg',
  'audio/aac': '.aac',
  'audio/wav': '.wav',
}

const kept = new Map<string, Kept>()

const baseType = (type: string) => type.replace(/;.*/, '').replace('image/jpg', 'image/jpeg')

/** Stores a file and gives the path under which it is served back, with an ending that tells pictures from videos. */
export function keep({ name, type, bytes }: Kept) {
  const id = randomBytes(16).toString('base64url')
  kept.set(id, { name, type: baseType(type), bytes })
  let weight = [...kept.values()].reduce((sum, { bytes }) => sum + bytes.length, 0)
  for (const [old, { bytes }] of kept) {
    if (weight <= ROOM || old === id) break
    kept.delete(old)
    weight -= bytes.length
  }
  return `/uploads/${id}${endings[baseType(type)] ?? ''}`
}

const fileAt = (address: string) => kept.get(PATH.exec(address)?.[1] ?? '')

/** The content of a stored file, by the address that the upload gave. */
export const storedFile = (address: string): Buffer | undefined => fileAt(address)?.bytes

/** The path of a stored file, by whatever name of this server it is asked for: phones know others than browsers. */
export function storedPath(address: unknown): string | undefined {
  const [path, id = ''] = PATH.exec(String(address)) ?? []
  return kept.get(id)?.bytes.length ? path : undefined
}

/** Puts the content into a place that was kept free for it. */
export function fill(address: string, bytes: Buffer) {
  const file = fileAt(address)
  if (file) file.bytes = bytes
}

/** Phones play sound and videos only from a server that gives parts of a file. */
function partOf(range: string | undefined, size: number) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? []
  if (!from && !to) return undefined
  const start = from ? Number(from) : Math.max(0, size - Number(to))
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1
  return { start, end }
}

/** False when the address is none of a stored file. */
export function serveBack(request: IncomingMessage, response: ServerResponse, address: string) {
  if (!PATH.test(address)) return false
  const { name, type, bytes } = fileAt(address) ?? { name: '', type: '', bytes: Buffer.alloc(0) }
  const size = bytes.length
  const part = partOf(request.headers.range, size)
  if (!size) response.writeHead(404).end()
  else if (part && part.start > part.end) response.writeHead(416, { 'content-range': `bytes */${size}` }).end()
  else {
    const { start, end } = part ?? { start: 0, end: size - 1 }
    response.writeHead(part ? 206 : 200, {
      'content-type': type || 'application/octet-stream',
      'content-length': end - start + 1,
      'accept-ranges': 'bytes',
      ...(part && { 'content-range': `bytes ${start}-${end}/${size}` }),
      'content-disposition': type in endings ? 'inline' : `attachment; filename*=UTF-8''${encodeURIComponent(name)}`,
      'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      'x-content-type-options': 'nosniff',
      'cache-control': 'public, max-age=86400',
    })
    response.end(request.method === 'HEAD' ? undefined : bytes.subarray(start, end + 1))
  }
  return true
}
