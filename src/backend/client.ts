import { ref } from 'vue'
import { unanswered } from '@/errors'
import { createCalls, type AfterLoss } from './calls'
import { createDocuments } from './documents'
import { openLine, PATIENCE, type Line, type Message, type Patience } from './line'
import { createSubscriptions } from './subscriptions'

/** Connecting while a try is under way, offline in the pauses between: a watcher sees every try. */
export type ConnectionStatus = 'connected' | 'connecting' | 'offline'

export interface ClientOptions {
  address(): string
  patience?: Patience
  /** Longest time between a call's answer and the word that its documents are complete. */
  updatedWithin?: number
  /** Pause after the nth failure in a row. */
  pause?(failures: number): number
}

/** Random, or all phones of a region would come back in the same second. */
const growingPause = (failures: number) => 500 + Math.random() * (Math.min(20_000, 500 * 2 ** failures) - 500)

/** After a line that lived this long the pauses start short again. */
const GOOD_LINE_MS = 10_000
const WAKE_PATIENCE_MS = 5_000

/** Some backends mark a text id that looks like another kind of id with a dash. */
const documentId = (id: unknown) => String(id).replace(/^-(?=[0-9a-f]{24}$|[-~{]|$)/, '')

/** What goes first on every new line, before subscriptions and calls, unless it lets them follow at once. */
type Greeting = (letFollow: () => void) => Promise<void>

/** Keeps one line to the backend up, and what runs over it. */
export function createClient(options: ClientOptions) {
  const { patience = PATIENCE, updatedWithin = 10_000, pause = growingPause } = options
  const status = ref<ConnectionStatus>('connecting')
  let line: Line | undefined
  /** Whether the line takes subscriptions and calls: what has to go first is through. */
  let open = false
  /** Whether it takes what goes first. */
  let begun = false
  let greet: Greeting = async () => {}
  let session: unknown
  let failures = 0
  let since = 0
  let retry: ReturnType<typeof setTimeout> | undefined

  const send = (message: Message) => line?.send(message)
  const documents = createDocuments()
  const calls = createCalls(send, updatedWithin)
  const subscriptions = createSubscriptions((message) => void (open && send(message)), dropOld, pause)

  function dropOld() {
    documents.dropOld()
    calls.settleAnswered()
  }

  function connect() {
    clearTimeout(retry)
    status.value = 'connecting'
    since = Date.now()
    const mine = openLine(
      options.address(),
      {
        opened() {
          if (line !== mine) return
          begun = true
          documents.keepOld()
          const letFollow = () => void (line === mine && !open && openUp())
          greet(letFollow).then(letFollow, () => mine.close())
        },
        connected(named) {
          session = named
          status.value = 'connected'
        },
        message: (message) => void (line === mine && receive(message)),
        ended() {
          if (line !== mine) return
          failures = Date.now() - since > GOOD_LINE_MS && status.value === 'connected' ? 1 : failures + 1
          lost()
          retry = setTimeout(connect, pause(failures))
        },
      },
      patience,
      session,
    )
    line = mine
  }

  function lost() {
    line = undefined
    begun = false
    open = false
    status.value = 'offline'
    subscriptions.lineLost()
    calls.lineLost()
  }

  function openUp() {
    open = true
    subscriptions.sendAll()
    calls.sendWaiting(open)
  }

  function receive(message: Message) {
    const { msg, collection, id, fields = {}, cleared = [] } = message
    const change = documents.change.bind(undefined, String(collection))
    if (msg === 'added') change((shelf) => shelf.added(documentId(id), fields as Record<string, unknown>))
    else if (msg === 'changed')
      change((shelf) => shelf.changed(documentId(id), fields as Record<string, unknown>, cleared as string[]))
    else if (msg === 'removed') change((shelf) => shelf.removed(documentId(id)))
    else if (msg === 'result') calls.result(message)
    else if (msg === 'nosub') subscriptions.nosub(message)
    else if (msg === 'ready' || msg === 'updated') {
      documents.show()
      if (msg === 'ready') subscriptions.ready(message)
      else calls.updated(message)
    }
  }

  /** Starts a new line at once, in place of the one there may be. */
  function restart() {
    const old = line
    lost()
    old?.close()
    connect()
  }

  return {
    status,
    documents,
    connect,
    restart,
    /** For a device that wakes or comes online: no waiting for the next try, and a look whether the line still lives. */
    wake() {
      if (status.value === 'connected') line?.check(WAKE_PATIENCE_MS)
      else if (!line || Date.now() - since > WAKE_PATIENCE_MS) restart()
    },
    stop() {
      const old = line
      clearTimeout(retry)
      lost()
      old?.close()
    },
    /** A failure closes the line. */
    onConnected(first: Greeting) {
      greet = first
    },
    call(method: string, params: unknown[], afterLoss: AfterLoss = 'same', giveUp?: AbortSignal) {
      const answer = calls.make(method, params, afterLoss, false, giveUp)
      calls.sendWaiting(open)
      return answer
    },
    /** Has somebody look through what waits before it goes; `sendWaiting` when that may end otherwise than before. */
    reviewCalls: calls.reviewBy,
    sendWaiting: () => calls.sendWaiting(open),
    /** Asks on this line or not at all, also before it takes other calls. */
    ask: (method: string, ...params: unknown[]) =>
      begun ? calls.make(method, params, 'fail', true) : Promise.reject(unanswered()),
    dropCalls: calls.drop,
    isAsking: calls.isAsking,
    subscribe: (name: string, params: unknown[]) => subscriptions.subscribe(name, params, open),
  }
}

export type Client = ReturnType<typeof createClient>
