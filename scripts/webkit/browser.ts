/*
 * Starts a virtual X screen, then a WebDriver process that draws on it, then a browser session,
 * and hands back functions that steer this session over HTTP. Each stage needs the one before: the
 * screen's number gives both the display and the driver's port, and the session's id begins the
 * path of every later command.
 */
import { spawn } from 'node:child_process'
import { existsSync, readdirSync } from 'node:fs'

const DRIVER = '/usr/bin/WebKitWebDriver'
const SCREEN = '/usr/bin/Xvfb'
const PHONE = { width: 390, height: 844 }

function findBrowser() {
  const browser = readdirSync('/usr/lib')
    .map((folder) => `/usr/lib/${folder}/webkit2gtk-4.1/MiniBrowser`)
    .find(existsSync)
  if (browser && existsSync(DRIVER) && existsSync(SCREEN)) return browser
  throw new Error('WebKit is missing. On Debian: apt install webkit2gtk-driver xvfb')
}

/** A window of WebKit on a screen that nobody sees, driven by WebDriver. It closes with this process. */
export async function openBrowser() {
  const options = { binary: findBrowser(), args: ['--automation'] }
  const screen = spawn(SCREEN, ['-displayfd', '1'], { stdio: ['ignore', 'pipe', 'ignore'] })
  // With `-displayfd 1` Xvfb picks a free display itself and writes its number to stdout. A first
  // chunk of "99\n" becomes 99, which gives the display `:99` and port 9699.
  const number = await new Promise<number>((resolve) => screen.stdout.once('data', (text) => resolve(Number(text))))
  // No other open screen has this number.
  const port = 9600 + number
  const env = { ...process.env, DISPLAY: `:${number}` }
  const driver = spawn(DRIVER, [`--port=${port}`], { env, stdio: 'ignore' })
  // Exit handlers can't wait for anything, and `kill` only sends a signal, so it fits here.
  process.on('exit', () => [driver, screen].forEach((child) => child.kill()))

  async function ask<T>(place: string, body: object): Promise<T> {
    const request = { method: 'POST', body: JSON.stringify(body) }
    const answer = await fetch(`http://127.0.0.1:${port}/session${place}`, request)
    const { value } = (await answer.json()) as { value: T & { message?: string } }
    if (!answer.ok) throw new Error(value.message)
    return value
  }

  // Only a `TypeError` leads to another try, as `fetch` throws one when it can't connect. A
  // refusal by the driver arrives as a plain `Error` from `ask` and ends the start at once. Fifty
  // tries, 200 ms apart, wait about ten seconds.
  async function begin(tries = 50): Promise<string> {
    const capabilities = { alwaysMatch: { 'webkitgtk:browserOptions': options } }
    try {
      return (await ask<{ sessionId: string }>('', { capabilities })).sessionId
    } catch (error) {
      // It takes a moment until the driver listens.
      if (!(error instanceof TypeError) || !tries) throw error
      await new Promise((resolve) => setTimeout(resolve, 200))
      return begin(tries - 1)
    }
  }

  const session = `/${await begin()}`
  await ask(`${session}/window/rect`, PHONE)
  return {
    open: (url: string) => ask(`${session}/url`, { url }),
    reload: () => ask(`${session}/refresh`, {}),
    /** Runs a function in the page. */
    run: <Args extends unknown[], Answer>(work: (...args: Args) => Answer, ...args: Args) =>
      ask<Answer>(`${session}/execute/sync`, { script: `return (${work})(...arguments)`, args }),
  }
}
