import type { Right, User } from '@/backend'
import { isKnown, knowAllPages } from './navigation'

const has = (user: User, ...rights: Right[]) => rights.some((right) => user.roles?.includes(right))

/** Staff and distributors, who choose the one in context. */
export const worksForSeveral = (user: User | undefined) =>
  !!user && (has(user, 'MANAGE_CUSTOMER', 'VIEW_CUSTOMER') || !!user.distributor)

/** Where a user starts after signing in. */
export async function landingPath(user: User | undefined): Promise<string> {
  if (!user) return '/dashboard'
  const wanted = !user.profile?.onBoarded
    ? '/get-started'
    : worksForSeveral(user)
      ? '/manage-customer'
      : has(user, 'VIEW_BILLING_DASHBOARD')
        ? '/billing-dashboard'
        : '/dashboard'
  if (isKnown(wanted)) return wanted
  // An address that has not loaded yet is not one that the app lacks.
  const isComplete = await knowAllPages()
  return isComplete && !isKnown(wanted) ? '/dashboard' : wanted
}
