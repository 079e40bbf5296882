import type { Page } from '@playwright/test'

/** What can happen to the calls of a page. */
export type Trouble = 'refused' | 'empty' | 'unanswered'

export interface Line {
  /** Befalls every call from now on, but for those that any page needs. */
  trouble?: Trouble
  /** Names of the calls that it has befallen. */
  troubled: Set<string>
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

const busy = { error: 503, reason: 'The server is busy' }

/** Stands between a page and the backend. */
export async function followLine(page: Page): Promise<Line> {
  const awaited = new Map<unknown, string>()
  page.on('request', (request) => awaited.set(request, request.url()))
  page.on('requestfinished', (request) => awaited.delete(request))
  page.on('requestfailed', (request) => awaited.delete(request))

  const line: Line = {
    troubled: new Set(),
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
      if (!line.trouble || ALWAYS.has(method)) {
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
      const { msg, id, subs = [id] } = JSON.parse(String(text))
      if (/^(result|nosub|ready)$/.test(msg)) for (const answered of subs) awaited.delete(answered)
      app.send(text)
    })
  })
  return line
}
