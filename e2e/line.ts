import type { Page } from '@playwright/test'
import { isQuestion } from '../src/backend/calls'

/** What can happen to the calls of a page. */
type Trouble = 'refused' | 'empty' | 'unanswered'

export interface Line {
  /** Befalls every call from now on, but for those that any page needs. */
  trouble?: Trouble
  /** Befalls no other call than this one. */
  only?: string
  /** Names of the calls that it has befallen. */
  troubled: Set<string>
  /** A page begins: what it asks once it has had an answer adds to what is there. */
  begin(): void
  /** Names of the calls that add to others. */
  additions: Set<string>
  /** From now on answers and documents hold null in place of lists and records: from 1 on, how deep inside. */
  holes?: number
  /** Comes when nothing is on its way any more: no answer, no file. */
  quiet(): Promise<void>
}

/** Sign-in and account, and what the app asks by itself. */
const ALWAYS = new Set([
  'login',
  'logout',
  'userData',
  'customerData',
  'distributorData',
  'getHashOfLanguage',
  'getLatestLang',
  'logAllClientErrors',
  'saveAnonymousUserMetrics',
  'trackAppPage',
  'unseenALertsExistence',
])
const QUIET_FOR = 250
const AT_MOST = 15_000

const ACCOUNT = new Set(['users', 'customer'])

type Json = null | string | number | boolean | Json[] | { [name: string]: Json }

/** Lists and records. Dates and ids, which come as `{ $date: … }`, are single values. */
const isWhole = (value: Json) =>
  !!value && typeof value === 'object' && !Object.keys(value).some((key) => key[0] === '$')

/** The value with null in place of the lists and records that it holds so deep inside. */
function withHoles(value: Json, depth: number): Json {
  if (Array.isArray(value)) return value.map((item) => withHoles(item, depth))
  if (!value || typeof value !== 'object' || !isWhole(value)) return value
  const fields = Object.entries(value)
  return Object.fromEntries(
    fields.map(([key, field]) => [key, depth === 1 && isWhole(field) ? null : withHoles(field, depth - 1)]),
  )
}

const busy = { error: 503, reason: 'The server is busy' }

/** Stands between a page and the backend. */
export async function followLine(page: Page): Promise<Line> {
  const awaited = new Map<unknown, string>()
  page.on('request', (request) => awaited.set(request, request.url()))
  page.on('requestfinished', (request) => awaited.delete(request))
  page.on('requestfailed', (request) => awaited.delete(request))

  /** The questions of the page that began last. */
  const own = new Set<unknown>()
  /** Calls with which it began: made again they are no additions. */
  const first = new Set<string>()
  let isAnswered = false

  const line: Line = {
    troubled: new Set(),
    additions: new Set(),
    begin() {
      isAnswered = false
      own.clear()
      first.clear()
      line.additions.clear()
    },
    async quiet() {
      const end = Date.now() + AT_MOST
      for (let since = Date.now(); Date.now() - since < QUIET_FOR;) {
        await new Promise((resolve) => setTimeout(resolve, 50))
        if (awaited.size) since = Date.now()
        if (Date.now() > end) throw new Error(`Still on its way: ${[...awaited.values()].join(', ')}`)
      }
    },
  }

  await page.routeWebSocket(/\/websocket$/, (app) => {
    const backend = app.connectToServer()
    const reply = (message: object) => app.send(JSON.stringify(message))
    awaited.clear()
    app.onMessage((text) => {
      const { msg, id, name, method = name } = JSON.parse(String(text))
      if (msg !== 'method' && msg !== 'sub') return backend.send(text)
      if (!ALWAYS.has(method)) {
        if (isQuestion(method)) own.add(id)
        if (!isAnswered) first.add(method)
        else if (!first.has(method)) line.additions.add(method)
      }
      if (!line.trouble || ALWAYS.has(method) || (line.only ?? method) !== method) {
        awaited.set(id, method)
        return backend.send(text)
      }
      line.troubled.add(method)
      if (line.trouble === 'unanswered') return
      const error = line.trouble === 'refused' ? busy : undefined
      if (msg === 'sub') return reply(error ? { msg: 'nosub', id, error } : { msg: 'ready', subs: [id] })
      reply({ msg: 'result', id, error })
      reply({ msg: 'updated', methods: [id] })
    })
    backend.onMessage((text) => {
      const message = JSON.parse(String(text))
      const { msg, id, subs = [id], collection, result, fields } = message
      const isOfPage = msg === 'result' ? !ALWAYS.has(awaited.get(id) ?? '') : !ACCOUNT.has(collection)
      isAnswered ||= msg === 'result' && own.has(id)
      if (/^(result|nosub|ready)$/.test(msg)) for (const answered of subs) awaited.delete(answered)
      if (!line.holes || !isOfPage) return app.send(text)
      if (result) message.result = withHoles(result, line.holes)
      if (fields) message.fields = withHoles(fields, line.holes)
      app.send(JSON.stringify(message))
    })
  })
  return line
}
