import { sessionValue } from '@/session'

const opened = sessionValue<readonly string[]>([])

/**
 * A new feature opens by itself once while one is signed in. If its page then doesn't load, the server goes on calling it
 * unvisited, and every way home would lead there.
 */
export function isFirstVisit(id: string): boolean {
  if (opened.value.includes(id)) return false
  opened.value = [...opened.value, id]
  return true
}
