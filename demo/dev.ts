import { readFile } from 'node:fs/promises'
import path from 'node:path'
import { createServer } from 'vite'
import { isPage } from './files'
import { createDemoServer, open } from './server'

/** RELOAD=off serves the files as they were at the start: for scripts that walk through the app. */
const reloads = process.env.RELOAD !== 'off'
const root = path.resolve(import.meta.dirname, '..')

const server = createDemoServer((request, response, address) =>
  vite.middlewares(request, response, async () => {
    if (!isPage(address, request)) return response.writeHead(404).end()
    const page = await readFile(path.join(root, 'index.html'), 'utf8')
    response.setHeader('content-type', 'text/html; charset=utf-8')
    response.end(await vite.transformIndexHtml(request.url ?? '/', page))
  }),
)
const vite = await createServer({
  root,
  appType: 'custom',
  server: { middlewareMode: true, hmr: { server, path: '/hot-reload' }, watch: reloads ? undefined : null },
})
await open(server)
