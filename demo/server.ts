import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import path from 'node:path'
import { WebSocketServer } from 'ws'
import { serveCheckout } from './checkout/gateway'
import { sendFile } from './files'
import { methods } from './methods'
import { serveLine } from './protocol/serveLine'
import { publications } from './publications'
import { serveUploads } from './uploads'
import { sampleUsers } from './world'

/** Serves the client's own files and pages. */
export type Serve = (request: IncomingMessage, response: ServerResponse, address: string) => unknown

const PICTURES = path.join(import.meta.dirname, 'pictures')

/** The demo backend and the client on one port: the WebSocket at /websocket, the crop pictures under /bucket/. */
export function createDemoServer(serve: Serve) {
  const server = createServer(async (request, response) => {
    try {
      const address = decodeURIComponent((request.url ?? '/').replace(/[?#].*/, ''))
      if (address.startsWith('/bucket/')) {
        const found = await sendFile(PICTURES, `${address.slice('/bucket'.length)}.png`, request, response)
        if (!found) response.writeHead(404).end()
      } else if (
        !(await serveUploads(request, response, address)) &&
        !(await serveCheckout(request, response, address))
      ) {
        await serve(request, response, address)
      }
    } catch (error) {
      if (!(error instanceof URIError)) console.error(error)
      if (!response.headersSent) response.writeHead(error instanceof URIError ? 400 : 500)
      response.end()
    }
  })

  const lines = new WebSocketServer({
    noServer: true,
    maxPayload: 32 * 1024 * 1024,
    // Without a memory of its own for each direction a line takes 9 KB instead of 238.
    perMessageDeflate: { threshold: 1024, serverNoContextTakeover: true, clientNoContextTakeover: true },
  })
  server.on('upgrade', (request, socket, head) => {
    socket.on('error', () => socket.destroy())
    if (!/^\/websocket(\?|$)/.test(request.url ?? '')) {
      // While developing, somebody else listens too.
      if (server.listenerCount('upgrade') === 1) socket.destroy()
      return
    }
    lines.handleUpgrade(request, socket, head, (line) => serveLine(line, request, { methods, publications }))
  })

  return server
}

/** Opens the port and says who one can be. */
export async function open(server: Server, port = Number(process.env.PORT ?? 8080)) {
  await once(server.listen(port), 'listening')
  const { port: taken } = server.address() as AddressInfo
  console.log(`\n  The farm is open: http://localhost:${taken}\n`)
  for (const { mobile, password, who } of sampleUsers.sort((a, b) => a.mobile.localeCompare(b.mobile)))
    console.log(`  ${mobile}  ${password}  ${who}`)
  console.log('\n  Any other ten-digit number is new; its one-time code appears here.')
  console.log('  Any fifteen digits that start with 2 are the serial number of a new device.\n')
}
