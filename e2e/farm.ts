import { spawn } from 'node:child_process'
import { WebSocket } from 'ws'
import { createAccounts } from '../src/backend/accounts'
import { createClient } from '../src/backend/client'
import { memoryStore } from '../src/backend/storage'

/** By farm and mobile number. */
const tokens = new Map<string, Map<string, Promise<string>>>()

/** Starts a demo server with a world of its own. */
export async function openFarm() {
  const server = spawn(process.execPath, ['--import', 'tsx', 'demo/serve.ts'], {
    env: { ...process.env, PORT: '0', DEMO_CODE: '123456', TZ: 'Asia/Kolkata' },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const address = await new Promise<string>((resolve, reject) => {
    server.stdout.on('data', (text) => {
      const found = /http:\/\/localhost:\d+/.exec(String(text))
      if (found) resolve(found[0])
    })
    server.on('exit', () => reject(new Error('The demo did not start.')))
  })
  // Its port may have been that of an earlier farm, whose sign-ins mean nothing here.
  tokens.delete(address)
  return { address, close: () => void server.kill() }
}

export const PASSWORD = 'farm1234'

async function signIn(farm: string, mobile: string) {
  Object.assign(globalThis, { WebSocket })
  const client = createClient({ address: () => `${farm.replace('http', 'ws')}/websocket` })
  const accounts = createAccounts(client, memoryStore())
  client.connect()
  await accounts.signIn(mobile, PASSWORD)
  client.stop()
  return accounts.loginToken()!
}

/** The stored sign-in of a sample user: made once for each farm, past the sign-in page. */
export function loginToken(farm: string, mobile: string) {
  const known = tokens.get(farm) ?? new Map<string, Promise<string>>()
  tokens.set(farm, known)
  if (!known.has(mobile)) known.set(mobile, signIn(farm, mobile))
  return known.get(mobile)!
}
