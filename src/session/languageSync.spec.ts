import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { RemoteError } from '@/backend'
import { toast } from '@/notices'
import { language, localization } from '@/texts'
import { getAndStoreLanguage, keepTextsCurrent } from './languageSync'

const call = vi.hoisted(() => vi.fn())
vi.mock('@/backend', async (original) => ({ ...(await original<typeof import('@/backend')>()), call }))

/** The server's tables: a hash and a text for each language. */
const server = { en: 'e1', hi: 'h1', mr: 'm1' } as Record<string, string>
const stored = (key: string) => JSON.parse(localStorage.getItem(key) ?? 'null')
const fetched = () => call.mock.calls.filter(([method]) => method === 'getLatestLang').map(([, code]) => code)

beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers()
  toast.value = undefined
  language.value = 'hi'
  call.mockReset().mockImplementation(async (method: string, code: string) => {
    if (method === 'getHashOfLanguage') return Object.entries(server).map(([lang, hash]) => ({ lang, hash }))
    return { json: { greeting: `${code} ${server[code]}`, broken: 5 }, hash: server[code] }
  })
})

const start = async () => {
  await keepTextsCurrent()
  await vi.advanceTimersByTimeAsync(5000)
}

it('fetches English and the current language once, and again only what has changed', async () => {
  await keepTextsCurrent()
  await vi.advanceTimersByTimeAsync(4999)
  expect(fetched()).toEqual([])
  await vi.advanceTimersByTimeAsync(1)
  expect(fetched()).toEqual(['en', 'hi'])
  expect(stored('hi')).toEqual({ greeting: 'hi h1' })
  expect(stored('languageHash')).toEqual({ en: 'e1', hi: 'h1' })
  expect(localization('greeting', 'hi')).toBe('hi h1')

  call.mockClear()
  await start()
  expect(fetched()).toEqual([])

  server.en = 'e2'
  await start()
  expect(fetched()).toEqual(['en'])
  expect(localization('greeting')).toBe('en e2')
})

it('resolves without asking while the server has named no hash', async () => {
  await getAndStoreLanguage('mr')
  expect(fetched()).toEqual([])
})

it('tells the reason of a failed fetch, and rejects only for the language asked for', async () => {
  await keepTextsCurrent()
  call.mockImplementation(async (_, code) => {
    if (code === 'en') throw new RemoteError(500, 'English is away')
    return undefined
  })
  await getAndStoreLanguage('mr')
  await flushPromises()
  expect(toast.value?.message).toBe('English is away')
  await expect(getAndStoreLanguage('en')).rejects.toBeDefined()
  expect(stored('languageHash')).toBeNull()
})

it('asks for nothing after the hashes could not be had', async () => {
  call.mockRejectedValueOnce(new RemoteError(500, 'Busy'))
  await start()
  expect(toast.value?.message).toBe('Busy')
  expect(fetched()).toEqual([])
})

it('gets over a broken entry', async () => {
  await keepTextsCurrent()
  localStorage.setItem('languageHash', '{broken')
  await expect(getAndStoreLanguage('mr')).rejects.toBeDefined()
  await getAndStoreLanguage('mr')
  expect(fetched()).toContain('mr')
})

it('records no hash for a table that the device could not keep', async () => {
  await keepTextsCurrent()
  const device = localStorage
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => device.getItem(key),
    setItem(key: string, value: string) {
      if (key === 'mr') throw new Error('full')
      device.setItem(key, value)
    },
  })
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  await getAndStoreLanguage('mr')
  expect(localization('greeting', 'mr')).toBe('mr m1')
  vi.unstubAllGlobals()
  expect(stored('languageHash')?.mr).toBeUndefined()
})
