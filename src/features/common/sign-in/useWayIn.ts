import { watch } from 'vue'
import { userId } from '@/backend'
import { accountSettled, go, landingPath, user } from '@/session'
import { bringLanguage } from './chosenLanguage'

/** Leads a user who has signed in to where they start, also when another window did the signing in. */
export function useWayIn(entersByItself: () => boolean = () => false) {
  async function enter() {
    await Promise.all([accountSettled(), bringLanguage()])
    await go(await landingPath(user.value), { replace: true })
  }
  watch(userId, (id) => void (id && !entersByItself() && enter()))
  return enter
}
