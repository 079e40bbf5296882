/*
 * Lists the languages on offer, each with a greeting and sample letters in its own script, and
 * finds a name by code.
 */
import type { LanguageCode } from '@/backend'

export const LANGUAGES: { code: LanguageCode; greeting: string; name: string; sample: string }[] = [
  { code: 'en', greeting: 'Hi.', name: 'English', sample: 'Aa B' },
  { code: 'hi', greeting: 'नमस्ते.', name: 'Hindi', sample: 'क ख' },
  { code: 'mr', greeting: 'नमस्कार.', name: 'Marathi', sample: 'क ख' },
  { code: 'kn', greeting: 'ಹಾಯ್.', name: 'Kannada', sample: 'ದ ದ್' },
  { code: 'ta', greeting: 'வணக்கம்.', name: 'Tamil', sample: 'அ ஆ' },
  { code: 'te', greeting: 'నమస్కారం.', name: 'Telugu', sample: 'అ ఆ' },
  { code: 'gu', greeting: 'નમસ્તે', name: 'Gujarati', sample: 'એ એ' },
]

/**
 * An unknown code gives the name of the first entry, so English has to stay first.
 */
export const languageName = (code: string) => (LANGUAGES.find((l) => l.code === code) ?? LANGUAGES[0]!).name
