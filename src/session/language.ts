import { language, loadTexts } from '@/texts'
import { getAndStoreLanguage } from './languageSync'

/**
 * Changes the language of everything on screen at once. Settles when its newest texts have come from the server,
 * or at once with `skip`.
 */
export async function setLanguage(code: string, skip = false): Promise<void> {
  language.value = code
  void loadTexts(code || 'en')
  if (!skip) await getAndStoreLanguage(code)
}
