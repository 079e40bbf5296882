import type { IncomingMessage, ServerResponse } from 'node:http'

/** The part that is asked for. An older version of the file has none that would fit. */
function partOf({ range = '', 'if-range': version }: IncomingMessage['headers'], size: number, tag: unknown) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? []
  if ((!from && !to) || (version && version !== tag)) return undefined
  const start = from ? Number(from) : Math.max(0, size - Number(to))
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1
  return { start, end }
}

/** Sends a file, or the part of it that is asked for: phones play sound and films only from a server that gives parts. */
export function sendBytes({ method, headers }: IncomingMessage, response: ServerResponse, bytes: Buffer) {
  const size = bytes.length
  const part = partOf(headers, size, response.getHeader('etag'))
  response.setHeader('accept-ranges', 'bytes')
  if (part && part.start > part.end) {
    response.writeHead(416, { 'content-range': `bytes */${size}` }).end()
    return
  }
  const { start, end } = part ?? { start: 0, end: size - 1 }
  if (part) response.setHeader('content-range', `bytes ${start}-${end}/${size}`)
  response.setHeader('content-length', end - start + 1)
  response.writeHead(part ? 206 : 200).end(method === 'HEAD' ? undefined : bytes.subarray(start, end + 1))
}
