import { randomUUID } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import { setTimeout as pause } from 'node:timers/promises'
import type { WebSocket } from 'ws'
import type { Message } from '../../src/backend/line'
import { RemoteError } from '../../src/errors'
import { decode, encode } from '../../src/backend/wireValues'
import { world } from '../world'
import { troubles } from './badLine'
import { fail, type Caller, type Line } from './caller'
import { lines } from './lines'
import { originOf } from './origin'
import { createMergeBox } from './mergeBox'
import type { Feed, Publication } from './publication'
import { ShortLived } from './shortLived'

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each method states its own arguments
type Method = (this: Caller, ...args: any[]) => unknown

export interface Services {
  methods: Record<string, Method>
  publications: Record<string, Publication>
}

/** Bytes that may wait for a slow reader before its next question is looked at. */
const MOST_UNREAD = 1_000_000
/** Bytes of questions that may wait on one line. */
const MOST_UNANSWERED = 100_000_000
const HEARTBEAT = 60_000

/** Answers of the last while: a call that comes again after a loss isn't carried out twice. */
const answers = new ShortLived<Promise<unknown>>(10 * 60_000)
/** Short ids are counters of one line and mean nothing on the next. */
const isGlobal = (id: string) => id.length > 15 && id.length < 100
/** These change the line itself, so that each line has to do them anew. */
const OF_THE_LINE = ['login', 'logout']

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
  const subscriptions = new Map<string, { name: string; params: unknown[]; feeds: Feed[]; unfollow: () => void }>()
  const outdated = new Set<string>()
  let userId: string | undefined
  let muted = false
  /** Answers that this line has carried; once the other end is heard again, nobody will ask for them anew. */
  const given: string[] = []
  let unanswered = 0
  let work = Promise.resolve()

  function send(message: Message) {
    if (muted) return
    const text = encode(message)
    if (trouble.delay) setTimeout(() => socket.send(text), trouble.delay)
    else socket.send(text)
  }

  async function untilRead() {
    while (socket.bufferedAmount > MOST_UNREAD && socket.readyState === socket.OPEN) await pause(100)
  }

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
      for (const [id, { name, params }] of [...subscriptions]) publish(id, name, params)
    },
    may: (...rights) => rights.some((right) => caller.user?.roles?.includes(right)),
    signedIn: () => caller.user ?? fail(403, 'Please sign in first'),
    need(...rights) {
      const user = caller.signedIn()
      return caller.may(...rights) ? user : fail(403, 'You are not allowed to do this')
    },
    fail,
  }

  function refresh() {
    for (const id of outdated) {
      const feeds = subscriptions.get(id)?.feeds ?? []
      box.publish(
        id,
        feeds.map((feed) => ({ collection: feed.collection, documents: feed.documents() })),
      )
    }
    outdated.clear()
  }

  function follow(id: string, feeds: Feed[]) {
    const change = () => {
      if (!outdated.size) setImmediate(refresh)
      outdated.add(id)
    }
    const ends = feeds.flatMap((feed) => feed.tables.map((table) => table.onChange(change)))
    return () => ends.forEach((end) => end())
  }

  function drop(id: string) {
    subscriptions.get(id)?.unfollow()
    subscriptions.delete(id)
    box.publish(id, [])
  }

  /** True when the subscription stands. */
  function publish(id: string, name: string, params: unknown[]) {
    subscriptions.get(id)?.unfollow()
    try {
      if (trouble.refuse.includes(name)) fail(503, 'The server is busy')
      const publication = Object.hasOwn(publications, name)
        ? publications[name]!
        : fail(404, `Subscription '${name}' not found`)
      const feeds = publication.apply(caller, params)
      subscriptions.set(id, { name, params, feeds, unfollow: follow(id, feeds) })
      outdated.add(id)
      refresh()
      return true
    } catch (error) {
      drop(id)
      send({ msg: 'nosub', id, error: errorRecord(error) })
      return false
    }
  }

  async function answer(id: string, name: string, params: unknown[]) {
    if (trouble.refuse.includes(name)) fail(503, 'The server is busy')
    const method = Object.hasOwn(methods, name) ? methods[name]! : fail(404, `Method '${name}' not found`)
    const run = async () => method.apply(caller, params)
    if (!isGlobal(id) || OF_THE_LINE.includes(name)) return run()
    const key = `${userId} ${name} ${id}`
    const known = answers.get(key)
    if (known) return known
    const first = run()
    answers.set(key, first)
    void first.finally(() => given.push(key)).catch(() => {})
    return first
  }

  async function handle({ msg, id: sentId, name, method, params: sentParams }: Message) {
    const id = String(sentId)
    // What isn't given comes as null, since JSON knows nothing else.
    const params = Array.isArray(sentParams) ? sentParams.map((value: unknown) => value ?? undefined) : []
    if (trouble.hang.includes(String(name ?? method))) return
    if (msg === 'sub' && !subscriptions.has(id)) {
      if (publish(id, String(name), params)) send({ msg: 'ready', subs: [id] })
    } else if (msg === 'unsub') {
      drop(id)
      send({ msg: 'nosub', id })
    } else if (msg === 'method') {
      const outcome = await answer(id, String(method), params).then(
        (result) => ({ result }),
        (error: unknown) => ({ error: errorRecord(error) }),
      )
      refresh()
      send({ msg: 'result', id, ...outcome })
      send({ msg: 'updated', methods: [id] })
    }
  }

  function parse(text: string) {
    try {
      const message = decode(text) as Message | null
      return typeof message?.msg === 'string' ? message : undefined
    } catch {
      return undefined
    }
  }

  function receive(text: string) {
    const message = parse(text)
    if (!message) return send({ msg: 'error', reason: 'Parse error' })
    if (message.msg === 'connect') {
      line.visitor = visitors.get(String(message.session)) ?? line.id
      visitors.set(line.id, line.visitor)
      if (message.version === '1') send({ msg: 'connected', session: line.id })
      else send({ msg: 'failed', version: '1' })
    } else if (message.msg === 'ping') send({ ...message, msg: 'pong' })
    else {
      unanswered += text.length
      if (unanswered > MOST_UNANSWERED) return socket.terminate()
      work = work
        .then(untilRead)
        .then(() => handle(message))
        .catch((error: unknown) => console.error(error))
        .finally(() => (unanswered -= text.length))
    }
  }

  let heard = 0
  let unread = 0
  const heartbeat = setInterval(() => {
    // A phone that neither says nor takes anything is gone.
    if (request.socket.bytesRead === heard && socket.bufferedAmount >= unread) return socket.terminate()
    heard = request.socket.bytesRead
    unread = socket.bufferedAmount
    const received = given.splice(0)
    socket.once('pong', () => received.forEach(answers.delete))
    socket.ping()
  }, HEARTBEAT)

  socket.on('message', (data) => receive(String(data)))
  // A frame that is none ends its line.
  socket.on('error', () => socket.terminate())
  socket.on('close', () => {
    clearInterval(heartbeat)
    lines.delete(line)
    subscriptions.forEach(({ unfollow }) => unfollow())
    subscriptions.clear()
  })
  lines.set(line, () => socket.terminate())
  if (trouble.cut) setTimeout(() => socket.terminate(), trouble.cut * 1000)
  if (trouble.mute) setTimeout(() => (muted = true), trouble.mute * 1000)
}
