/*
 * Checks the helpers whose results must be exact: the websocket address derived from a setting and
 * the page, the digest worked out in plain code, and the report text with its secrets struck out.
 * Results are compared with fixed ones, or with Node's own digest. The tests share no state.
 */
import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { backendAddress } from './connection'
import { withoutSecrets } from './reportError'
import { plainSha256 } from './sha256'

test.each([
  [undefined, 'https://farm.example/dashboard?a=1', 'wss://farm.example/websocket'],
  [undefined, 'http://192.168.1.7:8080/', 'ws://192.168.1.7:8080/websocket'],
  ['ws://other.example/websocket', 'https://farm.example/', 'wss://other.example/websocket'],
  ['https://other.example/websocket', 'http://localhost:8080/', 'wss://other.example/websocket'],
  ['wss://other.example/websocket', 'capacitor://localhost/', 'wss://other.example/websocket'],
])('the backend %s of the page %s is reached at %s', (configured, page, address) => {
  expect(backendAddress(configured, page)).toBe(address)
})

test('the digest of pages without https equals the real one', () => {
  // SHA-256 works in blocks of 64 bytes and adds at least 9: 55 still fit into one block, 56 need
  // a second, and 119 just fill two.
  for (const length of [0, 3, 55, 56, 63, 64, 119, 1000]) {
    const bytes = new TextEncoder().encode('ä5!'.repeat(length)).slice(0, length)
    expect(Buffer.from(plainSha256(bytes)).toString('hex')).toBe(createHash('sha256').update(bytes).digest('hex'))
  }
})

test('a report carries no passwords, tokens or codes', () => {
  const text = `{"password":"my farm","resume":"abc"} token=xyz&x=1 secret-login ${'a1'.repeat(32)}`
  expect(withoutSecrets(text, 'secret-login')).toBe('{"password":…,"resume":…} token=…&x=1 … …')
  // Encoded once more, the quotes carry backslashes, and the password must be found all the same.
  expect(withoutSecrets(JSON.stringify(text), 'secret-login')).not.toContain('farm')
})
