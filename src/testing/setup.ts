import { inject } from 'vitest'
import { memoryStore } from '@/backend/storage'
import { updateLang } from '@/texts/load'

// Without a browser there is nowhere to keep things.
if (!('localStorage' in globalThis)) {
  const kept = new Map<string, string>()
  globalThis.localStorage = { ...memoryStore(kept), clear: () => kept.clear() } as Storage
}

updateLang('en', inject('english'))
