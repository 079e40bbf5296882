/*
 * Keeps uploaded files in memory and serves them back over HTTP. A file comes in one of two ways:
 * permit hands out a secret address for one PUT of an announced type and size, which store then
 * fills, or take reads a form that a signed-in user posts under /api/. Both end in the map of kept
 * files, whose ids make up the public addresses. serveUploads routes the requests and turns a
 * Refusal into a JSON answer. Nothing outlives the process.
 */
import { randomBytes } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import type { StoredFile, UploadDirective } from '../src/backend/uploads'
import { fail } from './protocol/caller'
import { findLogin } from './protocol/logins'
import { world } from './world'

/**
 * Empty bytes mark an id that permit has promised and no upload has filled yet; serveBack answers
 * 404 for it.
 */
interface Kept {
  name: string
  type: string
  bytes: Buffer
}

const IMAGE = ['image/jpeg', 'image/png', 'image/webp', 'image/gif']
const PERMISSION_LASTS = 10 * 60_000
/** All stored files together; the oldest go first. */
const ROOM = 512 * 1024 * 1024

/**
 * A Map iterates in the order of insertion, by which keep finds the oldest. Setting an id that is
 * already there leaves it in its place.
 */
const kept = new Map<string, Kept>()

/**
 * Adds the file first, then weighs everything and deletes from the oldest on until the sum fits.
 * With 500 MiB kept and 20 MiB arriving the sum is 520 MiB, so old files go until at most 512 MiB
 * are left.
 */
function keep(file: Kept) {
  const id = randomBytes(16).toString('base64url')
  kept.set(id, file)
  let weight = [...kept.values()].reduce((sum, { bytes }) => sum + bytes.length, 0)
  for (const [old, { bytes }] of kept) {
    // Stops at the new file, so that even one that is larger than the whole room is kept and its
    // id stays valid for the caller.
    if (weight <= ROOM || old === id) break
    kept.delete(old)
    weight -= bytes.length
  }
  return id
}

/** The content of a file that an upload has stored, by the address that the upload gave. */
export const storedFile = (address: string): Buffer | undefined =>
  kept.get(/\/uploads\/([\w-]+)$/.exec(address)?.[1] ?? '')?.bytes

/**
 * A rule without types takes every type, and one without files takes a single file. The size limit
 * counts for each file, not for all of them together.
 */
interface Rule {
  types?: string[]
  /** Bytes. */
  most: number
  files?: number
  /** Any of these; nothing: everybody who is signed in. */
  rights?: string[]
}

/**
 * Decimal, not 1024: 110 * KB is 110,000 bytes.
 */
const KB = 1000
const messages = ['UPDATE_PUSH_NOTIFICATIONS_IM', 'UPDATE_FEATURE_ALERT_IM']

/** What may go into the public store. */
export const directives: Record<UploadDirective, Rule> = {
  attachedIssuePicsUploadS3: { types: IMAGE, most: 5000 * KB, rights: ['ADD_ISSUE', 'ADD_REPLY_ISSUE'] },
  scoutingPicsUploadS3: { types: IMAGE, most: 5000 * KB, rights: ['ADD_ACTIVITY_SCOUTING'] },
  coBrandingLogoPicsUploadS3: {
    types: IMAGE,
    most: 110 * KB,
    rights: ['MANAGE_CO_BRANDING', 'UPDATE_CUSTOMER_SETTING'],
  },
  feedImageUploadS3: { types: IMAGE, most: 10_000 * KB },
  homePagePromptImageUploadS3: { types: IMAGE, most: 110 * KB, rights: ['MANAGE_ARTICLES', ...messages] },
  notificationBannerImageUploadS3: { types: IMAGE, most: 1100 * KB, rights: messages },
  inAppAnnouncementsBannerUploadS3: { types: IMAGE, most: 440 * KB, rights: messages },
  inAppAnnouncementsImageUploadS3: { types: IMAGE, most: 400_000 * KB, rights: messages },
  inAppAnnouncementsVideoUploadS3: { types: ['video/mp4', 'video/quicktime'], most: 400_000 * KB, rights: messages },
}

const knowledge = { most: 10_000_000, rights: ['ADD_INFORMATION_MANAGEMENT', 'ADD_CROP_V2_INFO_MGMT'] }
const irrigation = { most: 10_000_000, rights: ['UPDATE_IRRIGATION_FRAMEWORK'] }
const spray = { most: 10_000_000, rights: ['UPDATE_SPRAY_RECOMMENDATION_FRAMEWORK'] }
const audience = { most: 10_000_000, rights: messages }
/**
 * Icons may be SVG too, which is not among the types that serveBack shows inline, so it goes out
 * as an attachment.
 */
const icon = { types: [...IMAGE, 'image/svg+xml'], most: 10_000, rights: ['ADD_CROP_V2_INFO_MGMT'] }

/**
 * Looked up by the whole address, so case and a trailing slash matter. Addresses that share a rule
 * object change together when it is edited.
 */
const endpoints: Record<string, Rule> = {
  '/api/uploadcropplannertos3': knowledge,
  '/api/uploadcropplannerlocalizationtos3': knowledge,
  '/api/upload-smart-irrigation-configuration': irrigation,
  '/api/upload-smart-irrigation-localization': irrigation,
  '/api/cropV2Framework-planner-upload': knowledge,
  '/api/cropV2Framework': knowledge,
  '/api/crop-v2-localization': knowledge,
  '/api/optimumRangeFramework': knowledge,
  '/api/contextual-help-localization': { most: 10_000_000, rights: ['MANAGE_TOOLTIP_LOCALIZATION_IM'] },
  '/api/upload-csv-for-push-notifications': audience,
  '/api/upload-csv-for-in-app-announcements': audience,
  '/api/upload-customer-list-csv': audience,
  '/api/uploadBulkDevice': { most: 10_000_000, rights: ['ADD_DEVICE_MGMT'] },
  '/api/crop-v2/upload-spray-recommendation-config': spray,
  '/api/upload-crop-icon': icon,
  '/api/upload-stage-icon': icon,
  '/api/uploadDiseasePestV2Images': { types: IMAGE, most: 99_999, files: 5, rights: knowledge.rights },
  '/api/uploadarticleimagetos3': { types: IMAGE, most: 10_000_000, rights: ['MANAGE_ARTICLES'] },
}

const allows = ({ types }: Rule, type: string) => !types || types.includes(type)
/**
 * One matching right is enough. Missing roles count as none, which still passes a rule that names
 * no rights.
 */
const holds = (roles: string[] | undefined, { rights }: Rule) =>
  !rights || rights.some((right) => roles?.includes(right))

/**
 * By secret. The id belongs to an entry that is already reserved among the kept files, and until
 * is in milliseconds since the epoch.
 */
const permissions = new Map<string, { id: string; type: string; size: number; until: number }>()

/** Lets one file of this type and size into the store, once and soon. */
export function permit(directive: UploadDirective, roles: string[] | undefined, type: string, size: number) {
  // Object.hasOwn keeps inherited names such as "constructor" from being taken for a directive.
  // The checks here depend on fail throwing: nothing after it looks at the outcome again.
  const rule = Object.hasOwn(directives, directive) ? directives[directive] : fail(404, 'upload_failed')
  if (!holds(roles, rule)) fail(403, 'upload_not_allowed')
  if (!allows(rule, type)) fail(415, 'upload_wrong_type')
  // Phrased as what has to hold, so that NaN is refused too: every comparison with it is false. A
  // logo of 110,000 bytes passes, one of 110,001 does not.
  if (!(size > 0 && size <= rule.most)) fail(413, 'upload_too_large')
  const now = Date.now()
  // No timer clears permissions that ran out unused; they go when the next one is given.
  for (const [secret, { until }] of permissions) if (until < now) permissions.delete(secret)
  const secret = randomBytes(24).toString('base64url')
  // Reserves the id with an empty file, so that the caller can learn the final address before the
  // upload begins.
  const id = keep({ name: '', type, bytes: Buffer.alloc(0) })
  permissions.set(secret, { id, type, size, until: now + PERMISSION_LASTS })
  return { putTo: `/uploads/put/${secret}`, address: `/uploads/${id}` }
}

/**
 * A refusal meant for the client, with its HTTP status and message. serveUploads answers these and
 * throws everything else on.
 */
class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message)
  }
}

/**
 * Gathers a body of at most the given number of bytes. The count goes on past the limit while the
 * parts are let go, so the 413 comes after the whole body has been read.
 */
async function read(request: IncomingMessage, most: number) {
  const parts: Buffer[] = []
  let size = 0
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length
    // What is too much is read on, not kept: a closed line would look like a lost connection.
    if (size <= most) parts.push(part)
  }
  if (size > most) throw new Refusal(413, 'File size is more than allowed')
  return Buffer.concat(parts)
}

async function store(request: IncomingMessage, secret: string) {
  const permission = permissions.get(secret)
  // Ends the permission before the body is read: a second PUT finds nothing, whether the first is
  // still under way, done or failed.
  permissions.delete(secret)
  if (!permission || permission.until < Date.now()) throw new Refusal(403, 'This permission has ended')
  const bytes = await read(request, permission.size)
  // Too long was refused by read already, so what differs here is too short.
  if (bytes.length !== permission.size) throw new Refusal(400, 'The file did not arrive whole')
  // Takes the type that permit checked, not the header of this request, and fills the reserved id,
  // which brings the promised address to life.
  kept.set(permission.id, { name: '', type: permission.type, bytes })
  return {}
}

/**
 * Address, login and rights are checked before the body is read, so a request that fails them
 * costs no memory for its content.
 */
async function take(request: IncomingMessage, path: string) {
  const rule = Object.hasOwn(endpoints, path) ? endpoints[path]! : undefined
  if (!rule) throw new Refusal(404, 'There is no such upload')
  const login = findLogin(/^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? '')
  const user = login && world.users.get(login.userId)
  if (!user) throw new Refusal(401, 'Please sign in again')
  if (!holds(user.roles, rule)) throw new Refusal(403, 'You are not allowed to do this')

  const { most, files: count = 1 } = rule
  // The extra 100,000 bytes leave room for the boundaries, part headers and other fields of the
  // form. Five pictures of 99,999 bytes give a limit of 599,995.
  const body = await read(request, most * count + 100_000)
  const headers = { 'content-type': request.headers['content-type'] ?? '' }
  // Response serves as the parser for the form. It needs the original content type, since the
  // boundary between the parts stands in there.
  const form = await new Response(new Uint8Array(body), { headers }).formData().catch(() => {
    throw new Refusal(400, 'This is no upload')
  })
  const files = form.getAll('files[]').filter((file) => typeof file !== 'string')
  if (!files.length || files.length > count)
    throw new Refusal(400, `Please send ${count > 1 ? `1 to ${count}` : 'one'}`)
  // The limit on the body covers all files together, so a single one among five could still be
  // larger than its share.
  if (files.some(({ size }) => size > most)) throw new Refusal(413, 'File size is more than allowed')
  if (files.some(({ type }) => !allows(rule, type))) throw new Refusal(415, 'This type of file is not taken here')

  const origin = `${request.headers['x-forwarded-proto'] ?? 'http'}://${request.headers.host}`
  const stored = await Promise.all(
    files.map(async (file): Promise<StoredFile> => {
      const id = keep({ name: file.name, type: file.type, bytes: Buffer.from(await file.arrayBuffer()) })
      return { Location: `${origin}/uploads/${id}`, Key: id, originalName: file.name }
    }),
  )
  // The shape depends on the address: a list of stored files, a list of urls, or the one file by
  // itself.
  if (path === '/api/uploadDiseasePestV2Images') return { awsResponses: stored }
  if (path === '/api/uploadarticleimagetos3') return { files: stored.map(({ Location }) => ({ url: Location })) }
  return { awsResponse: stored[0] }
}

function serveBack(response: ServerResponse, id: string) {
  const file = kept.get(id)
  // Ids that are unknown, pushed out by newer files or still waiting for their content all look
  // the same from outside.
  if (!file?.bytes.length) return response.writeHead(404).end()
  const shown = [...IMAGE, 'video/mp4', 'video/quicktime'].includes(file.type)
  response.writeHead(200, {
    'content-type': file.type || 'application/octet-stream',
    'content-length': file.bytes.length,
    'content-disposition': shown ? 'inline' : `attachment; filename*=UTF-8''${encodeURIComponent(file.name)}`,
    'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
    'x-content-type-options': 'nosniff',
    'cache-control': 'public, max-age=86400',
  })
  response.end(file.bytes)
}

/** Takes files under /api/ and /uploads/put/ and serves them back under /uploads/. False for every other address. */
export async function serveUploads(request: IncomingMessage, response: ServerResponse, address: string) {
  // The id pattern allows no further slash, so an address never gives both a secret and an id.
  const secret = /^\/uploads\/put\/([\w-]+)$/.exec(address)?.[1]
  const id = /^\/uploads\/([\w-]+)$/.exec(address)?.[1]
  if (!secret && !id && !address.startsWith('/api/')) return false
  // The phone's web view is another origin. Nothing here relies on cookies.
  response.setHeader('access-control-allow-origin', '*')
  // The browser's preflight carries no authorization header, so it has to be answered before any
  // check of the login.
  if (request.method === 'OPTIONS') {
    response.writeHead(204, {
      'access-control-allow-methods': 'GET, PUT, POST',
      'access-control-allow-headers': 'authorization, content-type',
    })
    response.end()
    return true
  }
  if (id && request.method === 'GET') {
    serveBack(response, id)
    return true
  }
  const answer = (status: number, body: unknown) => {
    response.writeHead(status, { 'content-type': 'application/json' })
    response.end(JSON.stringify(body))
  }
  try {
    if (secret && request.method === 'PUT') answer(200, await store(request, secret))
    else if (request.method === 'POST') answer(200, await take(request, address))
    else answer(405, { message: 'This address takes files only' })
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
    // A refusal may come before the body was read. Draining it lets the client finish sending and
    // then see the answer.
    request.resume()
    answer(error.status, { message: error.message })
  }
  return true
}
