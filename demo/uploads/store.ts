import { randomBytes } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { sendBytes } from '../sendBytes'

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

/** False when the address is none of a stored file. */
export function serveBack(request: IncomingMessage, response: ServerResponse, address: string) {
  if (!PATH.test(address)) return false
  const { name, type, bytes } = fileAt(address) ?? { name: '', type: '', bytes: Buffer.alloc(0) }
  if (!bytes.length) {
    response.writeHead(404).end()
    return true
  }
  const disposition = type in endings ? 'inline' : `attachment; filename*=UTF-8''${encodeURIComponent(name)}`
  response.setHeader('content-type', type || 'application/octet-stream')
  response.setHeader('content-disposition', disposition)
  response.setHeader('content-security-policy', "default-src 'none'; style-src 'unsafe-inline'; sandbox")
  response.setHeader('x-content-type-options', 'nosniff')
  response.setHeader('cache-control', 'public, max-age=86400')
  sendBytes(request, response, bytes)
  return true
}
