/*
 * Runs the demo's backend and the client on one port while they are being developed. A request
 * goes to the demo first, then to Vite for the client's files, and at last to the page or a 404.
 * When a file of the demo changes, its modules are loaded again and the new demo takes over
 * without a restart.
 */
import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import path from 'node:path'
import { createServer as createVite } from 'vite'
import { atHost, pagePolicy, settingsIn } from './policy'

/** RELOAD=off serves the files as they were at the start: for scripts that walk through the app. */
const reloads = process.env.RELOAD !== 'off'
const root = path.resolve(import.meta.dirname, '..')

/**
 * Made before Vite, which needs it to run its hot reload over the same port.
 */
const server = createServer()
const vite = await createVite({
  root,
  appType: 'custom',
  server: { middlewareMode: true, hmr: { server, path: '/hot-reload' }, watch: reloads ? undefined : null },
})

/**
 * Loading through Vite lets changed modules run again; a plain import would keep returning the
 * first version.
 */
const load = async <Module>(file: string) => (await vite.ssrLoadModule(`/demo/${file}`)) as Module
const loadDemo = () => load<typeof import('./server')>('server.ts')
/**
 * Replaced after a change. The listeners below look it up at each request, so they needn't be
 * attached again.
 */
let demo = await loadDemo()

server.on('request', (request, response) =>
  demo.answer(request, response, (_, __, address) =>
    vite.middlewares(request, response, async () => {
      const { isPage } = await load<typeof import('./files')>('files.ts')
      if (!isPage(address, request)) return response.writeHead(404).end()
      const source = await readFile(path.join(root, 'index.html'), 'utf8')
      const page = await vite.transformIndexHtml(request.url ?? '/', source)
      const settings = settingsIn(await readFile(path.join(root, 'public/settings.json'), 'utf8').catch(() => ''))
      response.setHeader('content-type', 'text/html; charset=utf-8')
      // The policy is made from the page as Vite has transformed it, so that it covers what Vite
      // put in.
      response.setHeader('content-security-policy', atHost(pagePolicy(page, settings), request.headers.host))
      response.end(page)
    }),
  ),
)
server.on('upgrade', (request, socket, head) => void demo.openLine(request, socket, head))

/** Changed handlers meet the world as it is; a change elsewhere starts the world anew. Sign-ins outlast both. */
vite.watcher.on('change', async (file) => {
  const changed = path.relative(import.meta.dirname, file)
  // Paths that start with '..' lie outside the demo and are left to Vite; tests aren't part of the
  // running demo.
  if (changed.startsWith('..') || changed.endsWith('.spec.ts')) return
  const { moduleGraph } = vite.environments.ssr
  moduleGraph.onFileChange(file)
  // A change in methods/ skips this loop and keeps the world's state. A change elsewhere, as in
  // world.ts, makes the demo's modules run again, except the two that hold lines and logins.
  if (!/^(methods|publications)/.test(changed))
    for (const module of moduleGraph.idToModuleMap.values())
      if (module.file?.startsWith(import.meta.dirname) && !/protocol\/(lines|logins)\.ts$/.test(module.file))
        moduleGraph.invalidateModule(module)
  try {
    demo = await loadDemo()
    const { cutLines } = await load<typeof import('./protocol/lines')>('protocol/lines.ts')
    cutLines(() => true)
    console.log(`The demo has changed: ${changed}`)
  } catch (error) {
    // If the changed code doesn't load, demo hasn't been replaced, and the former one goes on
    // answering.
    console.error(error)
  }
})

await demo.open(server)
