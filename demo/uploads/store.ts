import { randomBytes } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { SharedRoom } from '../protocol/sharedRoom'
import { sendBytes } from '../sendBytes'

interface Kept {
  name: string
  type: string
  bytes: Buffer
}

/** Bytes of all stored files together, each counted as some more than it has. */
const ROOM = 512 * 1024 * 1024
const EXTRA = 1000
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

const stored = new SharedRoom<Kept>(ROOM)

const baseType = (type: string) => type.replace(/;.*/, '').replace('image/jpg', 'image/jpeg')

/** A path that nothing is stored at yet, with an ending that tells pictures from videos. */
export const newPath = (type: string) =>
  `/uploads/${randomBytes(16).toString('base64url')}${endings[baseType(type)] ?? ''}`

const idIn = (address: string) => PATH.exec(address)?.[1] ?? ''

/** Stores a file of a user, or of the demo itself, and gives the path under which it is served back. */
export function keep({ name, type, bytes }: Kept, owner = '', path = newPath(type)) {
  stored.set(idIn(path), owner, { name, type: baseType(type), bytes }, bytes.length + EXTRA)
  return path
}

const fileAt = (address: string) => stored.get(idIn(address))

/** The content of a stored file, by the address that the upload gave. */
export const storedFile = (address: string): Buffer | undefined => fileAt(address)?.bytes

/** The path of a stored file, by whatever name of this server it is asked for: phones know others than browsers. */
export function storedPath(address: unknown): string | undefined {
  const [path, id = ''] = PATH.exec(String(address)) ?? []
  return stored.get(id)?.bytes.length ? path : undefined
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
