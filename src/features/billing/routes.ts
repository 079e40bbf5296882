/*
 * Declares two billing pages that both lead back to the profile. Their components are imported
 * only when load() is called.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/billing-details',
    title: 'page_customer_billing_details_page_title',
    back: '/profile',
    page: 'CustomerBillingDetails',
    load: () => import('./details/CustomerBillingDetails.vue'),
  },
  {
    path: '/customer-billing-details',
    title: 'page_customer_customer_billing_details',
    back: '/profile',
    page: 'customerBilling',
    load: () => import('./older/CustomerBilling.vue'),
  },
] satisfies AreaRoute[]
