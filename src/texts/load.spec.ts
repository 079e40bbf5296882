import { expect, it, vi } from 'vitest'

const files: Record<string, Record<string, Record<string, string>>> = {
  'start.hi.json': { hi: { hello: 'नमस्ते' } },
  'hi.json': { hi: { hello: 'नमस्ते', plot: 'प्लॉट' }, en: { farm: 'Farm', crop: 'Crop' } },
  'en.json': { en: { hello: 'Hello', plot: 'Plot', farm: 'Farm', crop: 'Crop' } },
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

it('reads a language from one file, and what is for staff when they open their pages', async () => {
  vi.resetModules()
  const { language, loadTexts, pageTexts, t, updateLang } = await import('.')
  const read = () => ['hello', 'plot', 'farm', 'ticket'].map((key) => t(key))

  await loadTexts('hi')
  await pageTexts('farm-setup')
  expect(read()).toEqual(['नमस्ते', 'प्लॉट', 'Farm', 'ticket'])
  expect(asked).toEqual(['start.hi.json', 'hi.json'])

  await pageTexts('desk')
  expect(read()).toEqual(['नमस्ते', 'प्लॉट', 'Farm', 'Ticket'])

  // What the server changed since lies over it, also where the language has no text of its own.
  updateLang('en', { farm: 'Estate', plot: 'Field' })
  updateLang('hi', { plot: '', hello: 'राम राम' })
  expect(read()).toEqual(['राम राम', 'प्लॉट', 'Estate', 'Ticket'])

  language.value = 'en'
  await pageTexts('farm-setup')
  expect(read()).toEqual(['Hello', 'Field', 'Estate', 'Ticket'])
  expect(asked.slice(2)).toEqual(['desk.hi.json', 'en.json', 'desk.en.json'])
})
