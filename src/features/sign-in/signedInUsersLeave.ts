import { accountSettled, isOnboarded, user } from '@/session'

/** These pages are for signed-out users: the others are sent on. */
export async function signedInUsersLeave(): Promise<string | undefined> {
  if ((await accountSettled()) === 'signed-out') return undefined
  return user.value && !isOnboarded() ? '/get-started' : '/dashboard'
}
