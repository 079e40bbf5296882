/*
 * Checks the three helpers for links with plain values, without a page or a backend: the video id
 * found in copied addresses, the path within the app, and the way to support.
 */
import { expect, test } from 'vitest'
import { ownPath, supportPath, videoEmbedAddress } from './links'

const hosts = { short: 'vid.eo', embed: 'https://video.example/embed/' }

// An id has exactly eleven letters, digits, `_` or `-`, so `short` with its five gives nothing.
test.each([
  ['https://video.example/watch?v=abc-DEF_123&t=10', 'abc-DEF_123'],
  ['https://video.example/watch?list=x&v=abc-DEF_123', 'abc-DEF_123'],
  ['vid.eo/abc-DEF_123?share', 'abc-DEF_123'],
  ['https://video.example/embed/abc-DEF_123#end', 'abc-DEF_123'],
  ['https://video.example/watch?v=short', undefined],
  ['https://video.example/watch?v="><script>', undefined],
  [undefined, undefined],
])('video of %s', (address, id) => {
  expect(videoEmbedAddress(address, hosts)).toBe(id && hosts.embed + id)
})

// The whole host is compared, in lower case: a longer host that merely begins with `app.example`
// is refused. An address without a path leads to `/`.
test.each([
  ['https://app.example/crop-planner?plot=1', '/crop-planner?plot=1'],
  ['http://app.example', '/'],
  ['App.example/dashboard', '/dashboard'],
  ['https://app.example.evil.example/dashboard', undefined],
  ['javascript:alert(1)', undefined],
  ['/dashboard', undefined],
])('page behind %s', (address, path) => expect(ownPath(address, ['app.example'])).toBe(path))

// The first two entitlements are both needed; audio ticketing only chooses between the two pages.
test('support depends on what the customer has', () => {
  const with_ = (...names: string[]) => supportPath((name) => names.includes(name))
  expect(with_('ENABLE_HELP_SECTION', 'ENABLE_CUSTOMER_SUPPORT', 'ENABLE_AUDIO_TICKETING')).toBe(
    '/raise-a-support-ticket',
  )
  expect(with_('ENABLE_HELP_SECTION', 'ENABLE_CUSTOMER_SUPPORT')).toBe('/support-desk-tickets')
  expect(with_('ENABLE_HELP_SECTION', 'ENABLE_AUDIO_TICKETING')).toBeUndefined()
})
