/*
 * Declares the billing dashboard's route, whose page is imported only when load() is called.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/billing-dashboard',
    name: 'billing-dashboard',
    topLevel: true,
    ofAllCustomers: true,
    page: 'billingDashboard',
    load: () => import('./bills/BillsPage.vue'),
    sample: { as: '9000000034' },
  },
] satisfies AreaRoute[]
