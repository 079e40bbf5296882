/*
 * Runs a WebSocket server inside the test process and makes clients that connect to it. Messages
 * pass through the same encode() and decode() as the app's. The server notes each message, answers
 * connect and ping itself, and hands the rest to the test's callback, which replies through the
 * peer.
 */
import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { WebSocket, WebSocketServer } from 'ws'
import { createClient, type ClientOptions } from './client'
import type { Message } from './line'
import { decode, encode } from './wireValues'

export interface Peer {
  /** Which connection this is, from 1 on. */
  line: number
  send(message: Message): void
  cut(): void
}

/** A real WebSocket server that greets each client and leaves the rest to the test. Not greeting is silence. */
export async function startServer(answer: (message: Message, peer: Peer) => void, greets = true) {
  globalThis.WebSocket = WebSocket as unknown as typeof globalThis.WebSocket
  // Port 0 lets the system pick a free one, so the address can be read only after "listening".
  const server = new WebSocketServer({ port: 0 })
  await once(server, 'listening')
  const received: string[] = []
  let lines = 0
  server.on('connection', (socket) => {
    const line = ++lines
    const peer: Peer = { line, send: (message) => socket.send(encode(message)), cut: () => socket.terminate() }
    socket.on('message', (data) => {
      const message = decode(String(data)) as Message
      // Noted before the check for silence, so a mute server still shows what came. A call of
      // "save" on the second connection reads "2 method save".
      received.push([line, message.msg, message.name ?? message.method].filter(Boolean).join(' '))
      if (!greets) return
      if (message.msg === 'connect') peer.send({ msg: 'connected' })
      else if (message.msg === 'ping') peer.send({ msg: 'pong' })
      else answer(message, peer)
    })
  })
  const address = `ws://localhost:${(server.address() as AddressInfo).port}/websocket`
  return {
    received,
    lines: () => lines,
    // Options come last, so a test can replace the address or the short pause.
    client: (options: Partial<ClientOptions> = {}) =>
      createClient({ address: () => address, pause: () => 20, ...options }),
    stop() {
      server.clients.forEach((socket) => socket.terminate())
      server.close()
    },
  }
}

/** A call's answer, as a server gives it. */
export function reply({ send }: Peer, { id }: Message, result?: unknown) {
  // Both messages carry the call's id: first the result, then word that its writes are through.
  send({ msg: 'result', id, result })
  send({ msg: 'updated', methods: [id] })
}
