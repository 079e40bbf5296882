// @vitest-environment node
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import path from 'node:path'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { serveFolder } from './files'
import { pagePolicy } from './policy'
import { createDemoServer } from './server'

// Spying keeps the real functions at work and only counts their calls, which the last test needs.
vi.mock('./policy', { spy: true })

/**
 * Only dist is served. The secret lies beside it, where an address that climbs out of the folder
 * would find it.
 */
const folder = mkdtempSync(path.join(tmpdir(), 'client-'))
const server = createDemoServer(serveFolder(path.join(folder, 'dist')))
let origin: string

beforeAll(async () => {
  mkdirSync(path.join(folder, 'dist/assets'), { recursive: true })
  writeFileSync(path.join(folder, 'secret.txt'), 'secret')
  writeFileSync(path.join(folder, 'dist/index.html'), 'the page')
  writeFileSync(path.join(folder, 'dist/assets/main-1a2b.js'), 'the code '.repeat(100))
  writeFileSync(path.join(folder, 'dist/film.mp4'), 'the film')
  // Port 0 lets the system choose a free one, so the address is known only once the server
  // listens.
  await once(server.listen(0), 'listening')
  origin = `http://localhost:${(server.address() as AddressInfo).port}`
})
afterAll(() => {
  server.close()
  rmSync(folder, { recursive: true })
})

// Addresses without a known file type get the page, even with dots in them, as in 19.99. A known
// type such as .png or .js gets a 404 if there is no such file, and so does the climb to
// secret.txt. Broken percent-encoding can't be decoded and gives 400.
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
  // A row expects either a text or a status: the text is compared if the answer is good, the
  // status otherwise.
  expect(answer.ok ? await answer.text() : answer.status).toBe(expected)
})

// Asked for by a script, other page addresses would give 404; the start page is exempt from that
// rule.
test('the page itself is there for scripts, too, which ask whether the server can be reached', async () => {
  const answer = await fetch(`${origin}/index.html`, { headers: { 'sec-fetch-dest': 'empty' } })
  expect([answer.status, answer.headers.get('content-security-policy')]).toEqual([200, expect.any(String)])
})

test('code is sent compressed, once', async () => {
  const answer = await fetch(`${origin}/assets/main-1a2b.js`)
  expect(answer.headers.get('content-encoding')).toBe('gzip')
  expect(answer.headers.get('cache-control')).toContain('immutable')
  // fetch unpacks the body, so this is the full length: 9 characters, 100 times.
  expect(await answer.text()).toHaveLength(900)
  // Sending the tag back asks whether the file has changed; 304 answers no, without a body.
  const again = await fetch(answer.url, { headers: { 'if-none-match': answer.headers.get('etag')! } })
  expect(again.status).toBe(304)
})

// 'the film' has 8 bytes, numbered 0 to 7. So 4-5 is 'fi', -4 means the last four, and 8- begins
// past the end and gives 416. A tag of an older film makes the range void, and the whole file
// comes. Ranges of code count its uncompressed bytes, hence the total of 900.
test.each([
  ['film.mp4', { range: 'bytes=4-5' }, 206, 'fi', 'bytes 4-5/8'],
  ['film.mp4', { range: 'bytes=-4' }, 206, 'film', 'bytes 4-7/8'],
  ['film.mp4', { range: 'bytes=8-' }, 416, '', 'bytes */8'],
  ['film.mp4', { range: 'bytes=4-', 'if-range': '"an older film"' }, 200, 'the film', null],
  ['assets/main-1a2b.js', { range: 'bytes=0-7' }, 206, 'the code', 'bytes 0-7/900'],
])('of %s players get the part that %o names', async (file, headers, status, text, range) => {
  const answer = await fetch(`${origin}/${file}`, { headers })
  expect([answer.status, await answer.text(), answer.headers.get('content-range')]).toEqual([status, text, range])
})

test("the page's policy is made once for each change, and names the host by which each phone knows it", async () => {
  const policies = async () => {
    // The same server under two names, asked at once: the policy is shared, but the host in it is
    // that of each request.
    const answers = await Promise.all([origin, origin.replace('localhost', '127.0.0.1')].map((host) => fetch(host)))
    return answers.map(({ headers }) => headers.get('content-security-policy'))
  }
  writeFileSync(path.join(folder, 'dist/settings.json'), '{}')
  await policies()
  // The round before has made the policy for these settings. Clearing the count here shows that
  // the next round makes none.
  vi.mocked(pagePolicy).mockClear()
  const [one, other] = await policies()
  expect(one).toContain(` ws://${new URL(origin).host}`)
  expect(other).toContain(' ws://127.0.0.1:')
  expect(pagePolicy).not.toHaveBeenCalled()
  writeFileSync(path.join(folder, 'dist/settings.json'), '{ "placeSearch": "https://places.example" }')
  expect((await policies())[1]).toContain('https://places.example')
  // Both requests come at the same time after the change, yet share one reading of the files and
  // so one new policy.
  expect(pagePolicy).toHaveBeenCalledOnce()
})
