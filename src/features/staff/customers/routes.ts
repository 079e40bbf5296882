/*
 * Declares the routes of the staff's customer pages, with what each needs and how it is loaded.
 * Page components are imported on demand, so listing a route here doesn't load its page.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/manage-customer',
    name: 'customers',
    topLevel: true,
    page: 'Customers',
    load: () => import('./list/CustomersPage.vue'),
  },
  {
    path: '/manage-customer-entitlement',
    name: 'customers',
    topLevel: true,
    page: 'Entitlement',
    load: () => import('./switches/EntitlementsPage.vue'),
    async enter() {
      // Imported on entering, so that this table doesn't pull in the session itself.
      const { hasAccess, user } = await import('@/session')
      // Super admins and distributors get no other path and stay; everyone else is sent to
      // /dashboard.
      return hasAccess('SUPER_ADMIN') || user.value?.user_role === 'DISTRIBUTOR' ? undefined : '/dashboard'
    },
  },
  {
    path: '/customer-update-logs/:customer',
    name: 'customer-update-logs',
    namesCustomer: true,
    page: 'ManageCustomerUpdateLogs',
    load: () => import('./logs/UpdateLogsPage.vue'),
    title: 'Customer Update Logs',
    back: '/dashboard',
    needs: ['MANAGE_CUSTOMER'],
  },
  {
    path: '/user-search-delete',
    name: 'user-search-delete',
    page: 'UserSearchAndDelete',
    load: () => import('./search/UserSearchPage.vue'),
    title: 'User search and remove',
    back: '/dashboard',
  },
] satisfies AreaRoute[]
