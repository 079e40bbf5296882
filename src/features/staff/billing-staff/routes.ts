/*
 * Lists the page of all bills and the page for one customer's credits. The latter names its
 * customer itself, and takes it from `:customerId` in the address.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/billing-dashboard',
    name: 'dashboard',
    topLevel: true,
    page: 'billingDashboard',
    load: () => import('./bills/BillsPage.vue'),
  },
  {
    path: '/manage-customer-billing/:customerId',
    name: 'manage-customer-billing',
    namesCustomer: true,
    page: 'ManageCustomerBilling',
    load: () => import('./credits/CreditsPage.vue'),
    title: 'page_customer_billing_billing_details',
    back: '/manage-customer',
  },
] satisfies AreaRoute[]
