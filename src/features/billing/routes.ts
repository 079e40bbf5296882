import type { AreaRoute } from '../routes'

export default [
  {
    path: '/billing-details',
    title: 'page_customer_billing_details_page_title',
    back: '/profile',
    page: 'CustomerBillingDetails',
    load: () => import('./details/CustomerBillingDetails.vue'),
  },
] satisfies AreaRoute[]
