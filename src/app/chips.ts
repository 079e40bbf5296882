import { minute } from '@/format/now'
import { currentRoute, customer, hasAccess, isKnown, rightAfterOnboarding, user } from '@/session'

const DAY = 24 * 60 * 60 * 1000
const DAYS_TO_REMIND = 8

/** Staff work for many customers: they see at all times for which one. */
export const showsCustomer = () =>
  !!customer.value &&
  !currentRoute()?.meta.area?.namesCustomer &&
  (hasAccess('MANAGE_CUSTOMER') || hasAccess('VIEW_CUSTOMER'))

/** New users are reminded of their e-mail address on the plot list. */
export function asksForEmail() {
  const createdAt = user.value?.createdAt
  return (
    !!createdAt &&
    !user.value?.emails?.length &&
    !rightAfterOnboarding.value &&
    currentRoute()?.fullPath === '/dashboard' &&
    +minute.value - createdAt.getTime() < DAYS_TO_REMIND * DAY &&
    isKnown('/profile')
  )
}
