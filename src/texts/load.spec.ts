import { expect, it, vi } from 'vitest'

/**
 * A Hindi file also carries, under `en`, the English texts for what Hindi lacks, so 'Farm' shows
 * without `en.json`.
 */
const files: Record<string, Record<string, Record<string, string>>> = {
  'start.hi.json': { hi: { hello: 'नमस्ते' } },
  'hi.json': { hi: { hello: 'नमस्ते', plot: 'प्लॉट' }, en: { farm: 'Farm', crop: 'Crop' } },
  'en.json': { en: { hello: 'Hello', plot: 'Plot', farm: 'Farm', crop: 'Crop' } },
  'pages.hi.json': { hi: { barn: 'खलिहान' }, en: {} },
  'pages.en.json': { en: { barn: 'Barn' } },
  'desk.hi.json': { hi: {}, en: { ticket: 'Ticket' } },
  'desk.en.json': { en: { ticket: 'Ticket' } },
}
const asked: string[] = []
vi.stubGlobal('__TEXT_VERSIONS__', Object.fromEntries(Object.keys(files).map((name) => [name, 'v'])))
vi.stubGlobal('fetch', async (address: string) => {
  const name = address.match(/i18n\/(.+)\?v=v/)![1]!
  asked.push(name)
  return { ok: true, json: async () => files[name] }
})

it('reads what the first page says, then what all others do, and what is for staff when they open their pages', async () => {
  vi.resetModules()
  const { language, loadTexts, pageTexts, t, updateLang } = await import('.')
  const read = () => ['hello', 'plot', 'farm', 'barn', 'ticket'].map((key) => t(key))

  // The promise never settles, so this line also shows that loading doesn't wait for it.
  await loadTexts('hi', new Promise(() => {}))
  await pageTexts('plot-list')
  expect(read()).toEqual(['नमस्ते', 'प्लॉट', 'Farm', 'barn', 'ticket'])
  expect(asked).toEqual(['start.hi.json', 'hi.json'])

  await pageTexts('farm-setup')
  expect(read()).toEqual(['नमस्ते', 'प्लॉट', 'Farm', 'खलिहान', 'ticket'])

  await pageTexts('desk')
  expect(read()).toEqual(['नमस्ते', 'प्लॉट', 'Farm', 'खलिहान', 'Ticket'])

  // What the server changed since lies over it, also where the language has no text of its own.
  updateLang('en', { farm: 'Estate', plot: 'Field' })
  updateLang('hi', { plot: '', hello: 'राम राम' })
  // 'Estate' shows because Hindi has no text for farm; plot keeps its Hindi text although the
  // English one is now 'Field'.
  expect(read()).toEqual(['राम राम', 'प्लॉट', 'Estate', 'खलिहान', 'Ticket'])

  language.value = 'en'
  await pageTexts('farm-setup')
  expect(read()).toEqual(['Hello', 'Field', 'Estate', 'Barn', 'Ticket'])
  // After the switch, the English files of both page sets opened so far are fetched, and no file
  // is asked for twice.
  expect(asked.slice(2)).toEqual(['pages.hi.json', 'desk.hi.json', 'en.json', 'pages.en.json', 'desk.en.json'])
})
