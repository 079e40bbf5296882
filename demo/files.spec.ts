// @vitest-environment node
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { serveFolder } from './files'
import { createDemoServer } from './server'

const folder = mkdtempSync(path.join(tmpdir(), 'client-'))
const server = createDemoServer(serveFolder(path.join(folder, 'dist')))
let origin: string

beforeAll(async () => {
  mkdirSync(path.join(folder, 'dist/assets'), { recursive: true })
  writeFileSync(path.join(folder, 'secret.txt'), 'secret')
  writeFileSync(path.join(folder, 'dist/index.html'), 'the page')
  writeFileSync(path.join(folder, 'dist/assets/main-1a2b.js'), 'the code '.repeat(100))
  await once(server.listen(0), 'listening')
  origin = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  server.close()
  rmSync(folder, { recursive: true })
})

test.each([
  ['/', 'the page'],
  ['/dashboard?a=1', 'the page'],
  ['/lat/19.99/long/73.78/place/Nashik', 'the page'],
  ['//', 'the page'],
  ['/..%2fsecret.txt', 404],
  ['/missing.png', 404],
  ['/assets/main-0000.js', 404],
  ['/%E0%A4%A', 400],
])('%s gives %s', async (address, expected) => {
  const answer = await fetch(origin + address, { headers: { 'sec-fetch-dest': 'document' } })
  expect(answer.ok ? await answer.text() : answer.status).toBe(expected)
})

test('the page itself is there for scripts, too, which ask whether the server can be reached', async () => {
  const answer = await fetch(`${origin}/index.html`, { headers: { 'sec-fetch-dest': 'empty' } })
  expect([answer.status, answer.headers.get('content-security-policy')]).toEqual([200, expect.any(String)])
})

test('code is sent compressed, once', async () => {
  const answer = await fetch(`${origin}/assets/main-1a2b.js`)
  expect(answer.headers.get('content-encoding')).toBe('gzip')
  expect(answer.headers.get('cache-control')).toContain('immutable')
  expect(await answer.text()).toHaveLength(900)
  const again = await fetch(answer.url, { headers: { 'if-none-match': answer.headers.get('etag')! } })
  expect(again.status).toBe(304)
})
