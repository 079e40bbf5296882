// Starts the built client without a browser and prints how it draws its page for somebody who is signed out.
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { pathToFileURL } from 'node:url'
import { builtinEnvironments } from 'vitest/runtime'

const folder = path.resolve(process.argv[2] ?? '')
const read = (address) => readFileSync(path.join(folder, address), 'utf8')

await builtinEnvironments['happy-dom'].setup(globalThis, { happyDOM: { url: 'http://localhost/' } })
// It finds neither settings nor a backend, and needs none yet.
globalThis.fetch = async () => new Response('', { status: 404 })
globalThis.WebSocket = class {
  OPEN = 1
  close() {}
}

const styles = []
const { appendChild } = document.head
document.head.appendChild = (link) => {
  if (link.rel !== 'stylesheet') return appendChild.call(document.head, link)
  styles.push(read(new URL(link.href).pathname))
  setTimeout(() => link.dispatchEvent(new Event('load')))
  return link
}

document.body.innerHTML = '<div id="app"></div>'
const app = document.getElementById('app')
const [, entry] = /<script type="module"[^>]+src="([^"]+)"/.exec(read('index.html'))
await import(pathToFileURL(path.join(folder, entry)))

for (let waited = 0; !app.querySelector('form'); waited += 20) {
  if (waited > 10_000) throw new Error('The client has drawn no page')
  await new Promise((next) => setTimeout(next, 20))
}
for (const hidden of app.querySelectorAll('[style*="display: none"]')) hidden.remove()
const markup = app.innerHTML.replaceAll('<!---->', '').replaceAll('=""', '')
process.stdout.write(`<style>${styles.join('')}</style>${markup}`, () => process.exit())
