/*
 * Puts the demo backend and the client behind one HTTP server. Plain requests go to answer, which
 * handles crop pictures itself, then offers the request to one handler after another until one
 * takes it, and leaves the rest to the serve function passed in. Upgrade requests go to openLine,
 * which hands /websocket to a shared WebSocket server. A server has to be made by createDemoServer
 * before open can bind it to a port and print the addresses and sample logins.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import path from 'node:path'
import type { Duplex } from 'node:stream'
import { WebSocketServer } from 'ws'
import { serveCheckout } from './checkout/gateway'
import { sendFile } from './files'
import { addressesOf, isTaken, listen } from './listen'
import { serveEmbeds } from './made/embeds'
import { servePlaceSearch } from './made/placeSearch'
import { serveMade } from './made/serveMade'
import { methods } from './methods'
import { serveOauth } from './oauth/serveOauth'
import { serveLine } from './protocol/serveLine'
import { publications } from './publications'
import { serveUploads } from './uploads/serveUploads'
import { pictureOfStaff, sampleUsers } from './world'

/** Serves the client's own files and pages. */
type Serve = (request: IncomingMessage, response: ServerResponse, address: string) => unknown

/**
 * Resolved from the folder of this module, so the directory in which the process starts does not
 * matter.
 */
const PICTURES = path.join(import.meta.dirname, 'pictures')

/**
 * Opens no port and listens to nothing by itself: openLine has to pass it each upgrade.
 */
const lines = new WebSocketServer({
  noServer: true,
  maxPayload: 32 * 1024 * 1024,
  // Without a memory of its own for each direction a line takes 9 KB instead of 238.
  perMessageDeflate: { threshold: 1024, serverNoContextTakeover: true, clientNoContextTakeover: true },
})

/** Answers what comes over HTTP: crop pictures under /bucket/, uploads, payments, and the client itself. */
export async function answer(request: IncomingMessage, response: ServerResponse, serve: Serve) {
  // Decoding happens inside the try as well, because createDemoServer discards the promise and
  // nobody else would catch a rejection.
  try {
    // The query is cut off before decoding, so an encoded question mark stays in the path:
    // /bucket/a%3Fb?x=1 becomes /bucket/a?b. A malformed escape such as %E0 throws URIError, which
    // ends as a 400 below.
    const address = decodeURIComponent((request.url ?? '/').replace(/[?#].*/, ''))
    // Films and documents show inside the app; the app itself nowhere.
    response.setHeader('content-security-policy', "frame-ancestors 'self'")
    const picture = address.startsWith('/bucket/') && pictureOfStaff(address.slice('/bucket/'.length))
    if (picture) response.writeHead(302, { location: picture, 'cache-control': 'no-cache' }).end()
    else if (address.startsWith('/bucket/')) {
      // The slice keeps the slash: /bucket/maize asks for /maize.png within the pictures folder.
      const found = await sendFile(PICTURES, `${address.slice('/bucket'.length)}.png`, request, response)
      if (!found) response.writeHead(404).end()
    } else if (
      !serveMade(response, address) &&
      !(await serveOauth(request, response, address)) &&
      !serveEmbeds(request, response, address) &&
      !servePlaceSearch(request, response, address) &&
      !(await serveUploads(request, response, address)) &&
      !(await serveCheckout(request, response, address))
    ) {
      await serve(request, response, address)
    }
  } catch (error) {
    // A malformed address is the client's mistake and a destroyed socket means that it has left,
    // so neither is logged.
    if (!(error instanceof URIError || request.socket.destroyed)) console.error(error)
    // A handler may fail after its headers went out; the status is fixed by then and the response
    // can just be ended.
    if (!response.headersSent) response.writeHead(error instanceof URIError ? 400 : 500)
    response.end()
  }
}

/** Opens a line at /websocket; false for every other address. */
export function openLine(request: IncomingMessage, socket: Duplex, head: Buffer) {
  // Comes before the address check, so that refused sockets have a listener too: an error event
  // without one would be thrown and could end the process.
  socket.on('error', () => socket.destroy())
  if (!/^\/websocket(\?|$)/.test(request.url ?? '')) return false
  lines.handleUpgrade(request, socket, head, (line) => serveLine(line, request, { methods, publications }))
  return true
}

/** The demo backend and the client on one port. */
export function createDemoServer(serve: Serve) {
  const server = createServer((request, response) => void answer(request, response, serve))
  // With an upgrade listener in place Node leaves the socket to it, so one that openLine declines
  // would stay open unless destroyed here.
  server.on('upgrade', (request, socket, head) => void (openLine(request, socket, head) || socket.destroy()))
  return server
}

/** Opens the port and says who one can be. */
export async function open(server: Server, port = Number(process.env.PORT ?? 8080)) {
  const taken = await listen(server, port).catch((error: unknown) => {
    if (!isTaken(error)) throw error
    console.error(`\n  Port ${port} is taken by another program. Choose one: PORT=${port + 1} npm start\n`)
    process.exit(1)
  })
  const [here, ...inNetwork] = addressesOf(taken)
  console.log(`\n  The farm is open: ${here}`)
  for (const address of inNetwork) console.log(`  On phones in the same network: ${address}`)
  console.log()
  for (const { mobile, password, who } of sampleUsers.sort((a, b) => a.mobile.localeCompare(b.mobile)))
    console.log(`  ${mobile}  ${password}  ${who}`)
  console.log('\n  Any other ten-digit number is new; its one-time code appears here.')
  console.log('  Any fifteen digits that start with 2 are the serial number of a new device.\n')
}
