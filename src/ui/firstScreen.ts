import { isAsking, keepFirstQuestions } from '@/backend'
import { LIMITS } from '@/limits'
import { whenIdle } from './whenIdle'

let settle: () => void

/** Settles when the first screen after the start is complete. What isn't on it leaves it the line until then. */
export const firstScreen = new Promise<void>((resolve) => (settle = resolve))

/** It is complete when no question of the first page is open any more. Whoever goes on before that waits for nothing. */
export async function watchFirstScreen(page: Promise<unknown>) {
  for (const deed of ['pointerdown', 'keydown', 'wheel']) addEventListener(deed, settle, { once: true, passive: true })
  void firstScreen.then(keepFirstQuestions)
  await page
  setTimeout(settle, LIMITS.texts)
  const look = () => (isAsking() ? setTimeout(look, 50) : settle())
  whenIdle(look)
}
