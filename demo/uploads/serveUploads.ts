/*
 * Receives files over HTTP and hands them to the store. A PUT with a secret goes through store,
 * which fills the path that a permission reserved; a POST goes through take, which checks the
 * login and reads a form. Both gather the body with read, which counts the bytes of all uploads
 * under way in one shared number. What is refused is thrown as a Refusal and becomes a JSON answer
 * in serveUploads.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { StoredFile } from '../../src/backend/uploads'
import { findLogin } from '../protocol/logins'
import { originOf } from '../protocol/origin'
import { world } from '../world'
import { endPermission, permissionBy } from './permissions'
import { allows, endpoints, holds } from './rules'
import { keep, serveBack } from './store'

class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message)
  }
}

/** Bytes that all uploads under way may have sent together. */
const ROOM = 500_000_000
/**
 * Shared by all calls of read. Each gives back what it added, or later uploads would be told that
 * the server is busy.
 */
let underWay = 0

/**
 * Collects a body within its own limit and the common room. Once either is exceeded the parts are
 * let go, while the rest is still read to its end.
 */
async function read(request: IncomingMessage, most: number) {
  const parts: Buffer[] = []
  let size = 0
  let hasRoom = true
  // splice(0) empties the list as it returns it, so a repeated call takes nothing off twice.
  const drop = () => parts.splice(0).forEach(({ length }) => (underWay -= length))
  try {
    for await (const part of request as AsyncIterable<Buffer>) {
      size += part.length
      // Once false it stays false, even if other uploads finish meanwhile, since parts are already
      // lost. With 499,990,000 bytes under way a part of 16,384 would make 500,006,384, which is
      // too much.
      hasRoom &&= underWay + part.length <= ROOM
      // What is too much is read on, not kept: a closed line would look like a lost connection.
      if (size > most || !hasRoom) drop()
      else {
        parts.push(part)
        underWay += part.length
      }
    }
    // Checked before the room: a file that is too large gets 413 even on a busy server, as trying
    // again would not help.
    if (size > most) throw new Refusal(413, 'File size is more than allowed')
    if (!hasRoom) throw new Refusal(503, 'The server is busy')
    return Buffer.concat(parts)
  } finally {
    // Runs after a broken connection as well, so the bytes of an upload that stopped halfway are
    // given back.
    drop()
  }
}

async function store(request: IncomingMessage, secret: string) {
  const permission = permissionBy(secret)
  // Whoever is allowed to send comes too late only over a connection that is too weak.
  if (!permission) throw new Refusal(403, 'upload_no_connection')
  // The announced size is the limit here: more is refused by read, less by the next line.
  const bytes = await read(request, permission.size)
  if (bytes.length !== permission.size) throw new Refusal(400, 'The file did not arrive whole')
  // Until then the browser may send it anew, as it does by itself when the connection breaks.
  endPermission(secret)
  const { type, owner, path } = permission
  keep({ name: '', type, bytes }, owner, path)
  return {}
}

/**
 * Goes from cheap checks to costly ones: address, login and rights first, then the body, then its
 * files.
 */
async function take(request: IncomingMessage, path: string) {
  const rule = Object.hasOwn(endpoints, path) ? endpoints[path]! : undefined
  if (!rule) throw new Refusal(404, 'There is no such upload')
  const login = findLogin(/^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? '')
  const user = login && world.users.get(login.userId)
  if (!user) throw new Refusal(401, 'Please sign in again')
  if (!holds(user.roles, rule)) throw new Refusal(403, 'You are not allowed to do this')

  const { most, files: count = 1 } = rule
  // For five pictures of 99,999 bytes this is 599,995; the 100,000 on top are for boundaries, part
  // headers and other fields.
  const body = await read(request, most * count + 100_000)
  const headers = { 'content-type': request.headers['content-type'] ?? '' }
  // The content type has to go along, because it names the boundary by which the form is split.
  const form = await new Response(new Uint8Array(body), { headers }).formData().catch(() => {
    throw new Refusal(400, 'This is no upload')
  })
  const files = form.getAll('files[]').filter((file) => typeof file !== 'string')
  if (!files.length || files.length > count)
    throw new Refusal(400, `Please send ${count > 1 ? `1 to ${count}` : 'one'}`)
  // The body limit counts all files together, so each one is measured again by itself.
  if (files.some(({ size }) => size > most)) throw new Refusal(413, 'File size is more than allowed')
  if (files.some(({ type }) => !allows(rule, type))) throw new Refusal(415, 'This type of file is not taken here')

  // An empty field is refused like a missing one. Nothing has been stored up to here, so a refusal
  // leaves no files behind.
  if (rule.field && !form.get(rule.field)) throw new Refusal(400, `Please send the ${rule.field} too`)

  const origin = originOf(request)
  const stored = await Promise.all(
    files.map(async (file): Promise<StoredFile> => {
      const bytes = Buffer.from(await file.arrayBuffer())
      const address = keep({ name: file.name, type: file.type, bytes }, user._id)
      return { Location: origin + address, Key: address.slice(1), originalName: file.name }
    }),
  )
  // Clients of these two addresses get a list; the others get their one file by itself.
  if (path === '/api/uploadDiseasePestV2Images') return { awsResponses: stored }
  if (path === '/api/uploadarticleimagetos3') return { files: stored.map(({ Location }) => ({ url: Location })) }
  return { awsResponse: stored[0] }
}

/** Takes files under /api/ and /uploads/put/ and serves them back under /uploads/. False for every other address. */
export async function serveUploads(request: IncomingMessage, response: ServerResponse, address: string) {
  const secret = /^\/uploads\/put\/([\w-]+)$/.exec(address)?.[1]
  if (!address.startsWith('/uploads/') && !address.startsWith('/api/')) return false
  // The phone's web view is another origin. Nothing here relies on cookies.
  response.setHeader('access-control-allow-origin', '*')
  if (request.method === 'OPTIONS') {
    response.writeHead(204, {
      'access-control-allow-methods': 'GET, PUT, POST',
      'access-control-allow-headers': 'authorization, content-type',
    })
    response.end()
    return true
  }
  // Where serveBack finds nothing to serve, a GET or HEAD goes on and ends as a 405.
  if (/^(GET|HEAD)$/.test(request.method ?? '') && serveBack(request, response, address)) return true
  const answer = (status: number, body: unknown) => {
    response.writeHead(status, { 'content-type': 'application/json' })
    response.end(JSON.stringify(body))
  }
  try {
    if (secret && request.method === 'PUT') answer(200, await store(request, secret))
    else if (request.method === 'POST') answer(200, await take(request, address))
    else answer(405, { message: 'This address takes files only' })
  } catch (error) {
    // Other errors go up to answer in demo/server.ts, which responds with 500 if no headers were
    // sent.
    if (!(error instanceof Refusal)) throw error
    // Reads away a body that was refused unread, so that the client can finish sending and receive
    // the answer.
    request.resume()
    answer(error.status, { message: error.message })
  }
  return true
}
