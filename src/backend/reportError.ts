import type { App } from 'vue'
import { version } from '../../package.json'
import { loginToken } from './accounts'
import { call } from './connection'

export interface ErrorReport {
  message: string
  stack: string
  release: string
  phone: boolean
}

export interface ErrorMethods {
  logAllClientErrors(report: ErrorReport | string): unknown
}

declare module './call' {
  interface RemoteMethods extends ErrorMethods {}
}

const MOST_REPORTS = 30
const MOST_CHARACTERS = 4000
/** Quotes may be escaped: messages quote other messages. */
const SECRET = /((?:password|digest|token|resume|otp|code)\\*["']?\s*[:=]\s*)(\\*(["']).*?\\*\3|[^\s,&}]+)/gi

export const withoutSecrets = (text: string, token = loginToken()) =>
  (token ? text.replaceAll(token, '…') : text)
    .replace(SECRET, '$1…')
    .replace(/\b[0-9a-f]{64}\b/gi, '…')
    .slice(0, MOST_CHARACTERS)

const reported = new Set<string>()

const isPhone = () => !!(globalThis as { Capacitor?: { isNativePlatform?(): boolean } }).Capacitor?.isNativePlatform?.()

/** Tells the backend of a fault in the app, each one once. */
function reportError(error: unknown) {
  if (!error || (error as { silent?: boolean }).silent) return
  const message = withoutSecrets(error instanceof Error ? error.message : String(error))
  if (reported.has(message) || reported.size >= MOST_REPORTS) return
  reported.add(message)
  const stack = error instanceof Error && error.stack
  const report = stack ? { message, stack: withoutSecrets(stack), release: version, phone: isPhone() } : message
  // Not from inside the computation that failed; and a failed report is no news.
  setTimeout(() => call('logAllClientErrors', report).catch(() => {}))
}

/** Reports what nobody has caught, failed calls included. */
export function reportUncaughtErrors(app: App) {
  app.config.errorHandler = (error) => {
    console.error(error)
    reportError(error)
  }
  addEventListener('error', ({ error }) => reportError(error))
  addEventListener('unhandledrejection', (event) => {
    if (event.reason?.silent) event.preventDefault()
    reportError(event.reason)
  })
}
