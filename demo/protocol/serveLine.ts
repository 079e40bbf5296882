/*
 * Serves one client connection: it answers calls, keeps subscriptions up to date and ends the line
 * when it fails, takes too much or falls silent. Messages pass from the inbox to `handle` one
 * after the other, and replies leave through the outbox. Documents go there by way of the merge
 * box, which sends just what changed. A change in a followed table marks its subscription in
 * `outdated`, and `refresh` shows it anew. A change of user or roles runs the publications again,
 * since they may now give something else. Closing gives back the line's share and stops its
 * listeners.
 */
import { randomUUID } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import type { WebSocket } from 'ws'
import type { Message } from '../../src/backend/line'
import { RemoteError } from '../../src/errors'
import { world } from '../world'
import { rememberAnswers } from './answers'
import { troubles } from './badLine'
import { fail, type Caller, type Line } from './caller'
import { readMessages } from './inbox'
import { lines } from './lines'
import { createMergeBox } from './mergeBox'
import { originOf } from './origin'
import { createOutbox } from './outbox'
import type { Feed, Publication } from './publication'
import { shareLimits } from './shares'
import { ShortLived } from './shortLived'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each method states its own arguments
type Method = (this: Caller, ...args: any[]) => unknown

interface Services {
  methods: Record<string, Method>
  publications: Record<string, Publication>
}

/** Bytes of a message. Who has signed in sends photos, too. */
const LARGEST = { ofStranger: 1_000_000, ofUser: 32_000_000 }
const HEARTBEAT = 60_000

/**
 * Whatever is not a RemoteError is logged here and told as a plain 500, so its text stays on the
 * server.
 */
function errorRecord(error: unknown) {
  if (!(error instanceof RemoteError)) console.error(error)
  const known = error instanceof RemoteError ? error : new RemoteError(500, 'Internal server error')
  return { error: known.error, reason: known.reason, message: known.message, details: known.details }
}

/** By the id of a line: nobody else knows it. */
const visitors = new ShortLived<string>(60 * 60_000)

export function serveLine(socket: WebSocket, request: IncomingMessage, { methods, publications }: Services) {
  const id = randomUUID()
  const origin = originOf(request)
  const line: Line = { id, address: request.socket.remoteAddress ?? '', origin, visitor: id }
  const trouble = troubles(request.url)
  // The amounts are given as functions because `subscriptions`, `inbox` and `unread` are declared
  // further down. Asking for one before its declaration has run would throw.
  const share = shareLimits({
    subscriptions: () => subscriptions.size,
    incoming: () => inbox.waiting() + inbox.unfinished(),
    unread: () => unread(),
    end: () => socket.terminate(),
  })
  const { send, unread, mute, after } = createOutbox(socket, trouble.delay, share.relieve)
  const memory = rememberAnswers(() => void send({ msg: 'ping' }))
  const subscriptions = new Map<string, { name: string; params: unknown[]; feeds: Feed[]; unfollow: () => void }>()
  const outdated = new Set<string>()
  let userId: string | undefined
  let rights: string[] | undefined

  /** What goes wrong on a line ends the line, not the server. */
  function end(error: unknown) {
    console.error(error)
    socket.terminate()
  }

  // Nobody awaits what runs here, so an error that got out would be uncaught and could stop the
  // whole server. It ends this line instead.
  const soon = (act: () => void) =>
    setImmediate(() => {
      try {
        act()
      } catch (error) {
        end(error)
      }
    })

  const box = createMergeBox(send)

  const caller: Caller = {
    line,
    get userId() {
      return userId
    },
    get user() {
      return world.users.get(userId)
    },
    setUserId(id) {
      if (userId === id) return
      userId = id
      // Joining comes first, so that the size check and the subscriptions are measured by the new
      // user's share. The check is needed for a message already on its way: after signing out with
      // 5 million bytes of one received, the line ends, as a stranger may send 1 million.
      share.join(id)
      if (inbox.unfinished() > largest()) socket.terminate()
      publishAnew()
    },
    may: (...rights) => rights.some((right) => caller.user?.roles?.includes(right)),
    signedIn: () => caller.user ?? fail(403, 'Please sign in first'),
    need(...rights) {
      const user = caller.signedIn()
      return caller.may(...rights) ? user : fail(403, 'You are not allowed to do this')
    },
    fail,
  }

  function show(id: string) {
    const feeds = subscriptions.get(id)?.feeds ?? []
    box.publish(
      id,
      feeds.map((feed) => ({ collection: feed.collection, documents: feed.documents() })),
    )
  }

  function drop(id: string) {
    subscriptions.get(id)?.unfollow()
    subscriptions.delete(id)
    box.publish(id, [])
  }

  /** False when the subscription has ended: not everybody may see everything for ever. */
  function attempt(id: string, act: () => void) {
    try {
      act()
      return true
    } catch (error) {
      // The documents are withdrawn before the client hears that the subscription is over.
      drop(id)
      send({ msg: 'nosub', id, error: errorRecord(error) })
      return false
    }
  }

  function refresh() {
    // Copied and emptied before anything is shown, so that a change arriving meanwhile is noted
    // for another round and not wiped out.
    const ids = [...outdated]
    outdated.clear()
    for (const id of ids) attempt(id, () => show(id))
  }

  function follow(id: string, feeds: Feed[]) {
    const change = () => {
      // Only the first change plans a refresh; those that follow before it runs just add their
      // ids. This must be asked before adding, or none would be planned.
      if (!outdated.size) soon(refresh)
      outdated.add(id)
    }
    const ends = feeds.flatMap((feed) => feed.tables.map((table) => table.onChange(change)))
    return () => ends.forEach((end) => end())
  }

  const publish = (id: string, name: string, params: unknown[]) =>
    attempt(id, () => {
      // The old listeners go before anything can fail, since the entry that knows how to stop them
      // is about to be replaced.
      subscriptions.get(id)?.unfollow()
      if (trouble.refuse.includes(name)) fail(503, 'The server is busy')
      // A new subscription needs a free place, while one published anew is already counted. With
      // 500 in use nothing is left: a new one is refused, an old one stays. Below zero, old ones
      // are refused too, until the rest fit.
      if (share.left('subscriptions') < (subscriptions.has(id) ? 0 : 1)) fail(429, 'too_many_tries')
      // Looks at own names only, so that 'constructor' or 'toString' is not found on the
      // prototype.
      const publication = Object.hasOwn(publications, name)
        ? publications[name]!
        : fail(404, `Subscription '${name}' not found`)
      const feeds = publication.apply(caller, params)
      // Has to be stored before `show`, which takes the feeds from here.
      subscriptions.set(id, { name, params, feeds, unfollow: follow(id, feeds) })
      show(id)
    })

  function publishAnew() {
    rights = caller.user?.roles
    for (const [id, { name, params }] of [...subscriptions]) publish(id, name, params)
  }

  const unfollowUser = world.users
    .row(() => userId)
    .onChange(() => soon(() => void (rights !== caller.user?.roles && publishAnew())))

  async function run(name: string, params: unknown[]) {
    if (trouble.refuse.includes(name)) fail(503, 'The server is busy')
    const method = Object.hasOwn(methods, name) ? methods[name]! : fail(404, `Method '${name}' not found`)
    return method.apply(caller, params)
  }

  async function answer(id: string, name: string, params: unknown[]) {
    const { answer, told } = memory.once(userId, name, id, () => run(name, params))
    const outcome = await answer.then(
      (result) => ({ result }),
      (error: unknown) => ({ error: errorRecord(error) }),
    )
    // Shows what the call has changed before its result goes out, instead of waiting for the
    // planned refresh.
    refresh()
    told(send({ msg: 'result', id, ...outcome }))
    send({ msg: 'updated', methods: [id] })
  }

  function greet({ session, version }: Message) {
    // The visitor is handed down from line to line: if B names A's session and C names B's, both
    // count as visitor A. An unknown or outdated session begins a new one.
    line.visitor = (typeof session === 'string' && visitors.get(session)) || line.id
    visitors.set(line.id, line.visitor)
    if (version === '1') send({ msg: 'connected', session: line.id })
    else send({ msg: 'failed', version: '1' })
  }

  async function handle(message: Message | undefined): Promise<unknown> {
    if (!message) return send({ msg: 'error', reason: 'Parse error' })
    const { msg, name, method } = message
    if (msg === 'connect') return greet(message)
    if (msg === 'ping') return send({ ...message, msg: 'pong' })
    if (msg === 'pong') return memory.confirmed()
    const id = String(message.id)
    // What isn't given comes as null, since JSON knows nothing else.
    const params = Array.isArray(message.params) ? message.params.map((value: unknown) => value ?? undefined) : []
    if (trouble.hang.includes(String(name ?? method))) return undefined
    if (msg === 'method') return answer(id, String(method), params)
    // Messages may still be waiting when the socket closes. A subscription made then would keep
    // its listeners, because the cleanup has already run.
    if (msg === 'sub' && !subscriptions.has(id) && socket.readyState === socket.OPEN) {
      if (publish(id, String(name), params)) send({ msg: 'ready', subs: [id] })
    } else if (msg === 'unsub') {
      drop(id)
      send({ msg: 'nosub', id })
    }
    return undefined
  }

  let heard = 0
  let left = 0
  // The ping makes a living client answer, so `bytesRead` grows even on an idle line. If at the
  // next beat nothing has come and the buffer has not shrunk, the line ends. The first beat
  // passes, since the opening request has already been read.
  const heartbeat = setInterval(() => {
    // A phone that neither says nor takes anything is gone.
    if (request.socket.bytesRead === heard && socket.bufferedAmount >= left) return socket.terminate()
    heard = request.socket.bytesRead
    left = socket.bufferedAmount
    socket.ping()
    memory.confirm()
  }, HEARTBEAT)

  /** No more than is left of what all lines of a user may take. */
  const largest = () =>
    userId ? Math.min(LARGEST.ofUser, share.left('incoming') + inbox.unfinished()) : LARGEST.ofStranger
  const inbox = readMessages(socket, largest, unread, handle, end)
  // A frame that is none ends its line.
  socket.on('error', () => socket.terminate())
  socket.on('close', () => {
    clearInterval(heartbeat)
    lines.delete(line)
    share.leave()
    unfollowUser()
    subscriptions.forEach(({ unfollow }) => unfollow())
    subscriptions.clear()
  })
  lines.set(line, () => socket.terminate())
  if (trouble.cut) after(trouble.cut * 1000, () => socket.terminate())
  if (trouble.mute) after(trouble.mute * 1000, mute)
}
