import { watch, type Ref } from 'vue'
import { userId } from '@/backend'
import { accountSettled, go, landingPath, user } from '@/session'

/** Leads a user who has signed in to where they start, also when another window did the signing in. */
export function useWayIn(busy: Ref<boolean>) {
  async function enter() {
    await accountSettled()
    await go(landingPath(user.value), { replace: true })
  }
  watch(userId, (id) => void (id && !busy.value && enter()))
  return enter
}
