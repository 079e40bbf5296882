/*
 * Lists the billing pages, each with its path, its title, the page it leads back to and a
 * component that is imported on demand. The two subscription pages also carry an `enter` guard
 * built by `needs`, which resolves to undefined or to '/dashboard'.
 */
import type { AreaRoute } from '@/features/routes'

/** Who may not pause devices has no business here. */
const needs = (right: 'VIEW_PAUSE_SUBSCRIPTION' | 'MANAGE_PAUSE_SUBSCRIPTION') => async () => {
  // Importing the session inside the guard means it is fetched when the guard runs, not when this
  // list is read.
  const { hasAccess, hasEntitlement } = await import('@/session')
  // Both conditions must hold. An entitled user with only the view right gets undefined for the
  // listing, but '/dashboard' for the pause page.
  return hasEntitlement('ENABLE_PAUSE_SUBSCRIPTION') && hasAccess(right) ? undefined : '/dashboard'
}

export default [
  {
    path: '/billing-details',
    name: 'customer-billing-details',
    noBottomBar: true,
    title: 'page_customer_billing_details_page_title',
    back: '/profile',
    page: 'CustomerBillingDetails',
    load: () => import('./details/CustomerBillingDetails.vue'),
  },
  {
    path: '/customer-billing-details',
    name: 'customer-billing-details-v1',
    title: 'page_customer_customer_billing_details',
    back: '/profile',
    page: 'customerBilling',
    load: () => import('./older/CustomerBilling.vue'),
  },
  {
    path: '/billing-details/subscriptions',
    name: 'customer-subscriptions-details',
    noBottomBar: true,
    title: 'page_customer_subscriptions_page_title',
    back: '/billing-details',
    page: 'SubscriptionListing',
    load: () => import('./subscriptions/SubscriptionListing.vue'),
    enter: needs('VIEW_PAUSE_SUBSCRIPTION'),
  },
  {
    path: '/billing-details/subscriptions/pause/:deviceSerialNo',
    name: 'customer-subscriptions-pause',
    noBottomBar: true,
    title: 'page_customer_pause_subscription_page_title',
    back: '/billing-details/subscriptions',
    page: 'PauseSubscription',
    load: () => import('./subscriptions/PauseSubscription.vue'),
    enter: needs('MANAGE_PAUSE_SUBSCRIPTION'),
  },
] satisfies AreaRoute[]
