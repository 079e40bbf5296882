/*
 * Checks that a setting brings its address into the page's policy and that empty settings leave it
 * out. Each row holds a label, the settings, the kind of source and the address expected there.
 */
import { expect, test } from 'vitest'
import { pagePolicy } from './policy'

const sourcesOf = (policy: string) =>
  Object.fromEntries(
    policy.split('; ').map((rule) => {
      // The first word names the rule: `img-src a b` becomes the key `img-src` with the list a, b.
      const [name, ...sources] = rule.split(' ')
      return [name, sources]
    }),
  )

test.each([
  [
    'maps',
    { mapTiles: 'https://{s}.tile.example/{z}/{x}/{y}.png', mapTileHosts: ['m', 'n'] },
    'img',
    'https://n.tile.example',
  ],
  ['films', { videoHosts: { embed: 'https://films.example/embed/' } }, 'frame', 'https://films.example'],
  ['payments', { checkoutScript: 'https://pay.gate.example/v1.js' }, 'script', 'https://pay.gate.example'],
  [
    'what the gateway asks next',
    { checkoutScript: 'https://pay.gate.example/v1.js' },
    'connect',
    'https://*.gate.example',
  ],
  ['another backend', { backend: 'ws://10.0.0.5:3000/websocket' }, 'connect', 'ws://10.0.0.5:3000'],
  ['its files', { backend: 'ws://10.0.0.5:3000/websocket' }, 'img', 'http://10.0.0.5:3000'],
  ['its store for files', { backend: 'wss://farm.example/websocket' }, 'media', 'https:'],
])('the page may load %s where the settings name it, and not without', (_, settings, kind, source) => {
  expect(sourcesOf(pagePolicy('', settings))[`${kind}-src`]).toContain(source)
  // This searches the whole text, not single entries, so `https:` in the last row rules out every
  // https address.
  expect(pagePolicy('', {})).not.toContain(source)
})
