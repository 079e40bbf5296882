import type { Right, User } from '@/backend'
import { isKnown } from './navigation'

const has = (user: User, ...rights: Right[]) => rights.some((right) => user.roles?.includes(right))

/** Where a user starts after signing in. */
export function landingPath(user: User | undefined): string {
  if (!user) return '/dashboard'
  const wanted = !user.profile?.onBoarded
    ? '/get-started'
    : has(user, 'MANAGE_CUSTOMER', 'VIEW_CUSTOMER') || user.distributor
      ? '/manage-customer'
      : has(user, 'VIEW_BILLING_DASHBOARD')
        ? '/billing-dashboard'
        : '/dashboard'
  return isKnown(wanted) ? wanted : '/dashboard'
}
