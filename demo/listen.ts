import { once } from 'node:events'
import type { Server } from 'node:http'
import { createServer, isIP, type AddressInfo } from 'node:net'
import { networkInterfaces } from 'node:os'

/** This machine goes by two addresses, and browsers ask for either. */
const [HERE, HERE_TOO] = ['127.0.0.1', '::1']
const EVERYWHERE = ['0.0.0.0', '::']

/** Some shells have a HOST of their own, which is a name. */
const chosenHost = () => (isIP(process.env.HOST ?? '') ? process.env.HOST : undefined)

export const isTaken = (error: unknown) => (error as NodeJS.ErrnoException).code === 'EADDRINUSE'

/** Opens a port to this machine only, or to the network that HOST names. Gives the port. */
export async function listen(server: Server, port: number): Promise<number> {
  const host = chosenHost()
  await once(server.listen(port, host ?? HERE), 'listening')
  const { port: taken } = server.address() as AddressInfo
  if (host) return taken
  const twin = createServer((socket) => void server.emit('connection', socket))
  server.once('close', () => twin.close())
  try {
    await once(twin.listen(taken, HERE_TOO), 'listening')
  } catch (error) {
    // Where only the older kind of address is known, that one does.
    if (!isTaken(error)) return taken
    server.close()
    if (port) throw error
    return listen(server, port)
  }
  return taken
}

/** What to type to get to an open port: here, and on phones in the same networks. */
export function addressesOf(port: number) {
  const host = chosenHost()
  const addressOf = (name: string) => `http://${isIP(name) === 6 ? `[${name}]` : name}:${port}`
  if (host && !EVERYWHERE.includes(host)) return [addressOf(host)]
  const own = Object.values(networkInterfaces()).flatMap((addresses) => addresses ?? [])
  const others = own.filter(({ internal, family }) => !internal && family === 'IPv4')
  return ['localhost', ...(host ? others.map(({ address }) => address) : [])].map(addressOf)
}
