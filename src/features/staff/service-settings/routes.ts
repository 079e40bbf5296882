/*
 * Registers the pages for billing plans, app versions and developer applications below the
 * information management address. A page's code is not loaded with this list, but when its load is
 * called.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/information-management/billing-plan',
    name: 'soil-properties',
    page: 'billingPlan',
    group: 'info-management',
    title: 'page_customer_customer_billing_plan',
    back: '/information-management',
    // Bundlers need the path written out like this to split the page into a chunk of its own.
    load: () => import('./plans/PlansPage.vue'),
  },
  {
    path: '/information-management/manage-app-version',
    name: 'app-management',
    page: 'appManagement',
    group: 'info-management',
    title: 'app_management_label',
    back: '/information-management',
    load: () => import('./AppVersionsPage.vue'),
  },
  {
    path: '/information-management/developer-app-approval',
    name: 'soil-management',
    page: 'developerAppApproval',
    group: 'info-management',
    title: 'App approval for developers',
    back: '/information-management',
    load: () => import('./applications/ApplicationsPage.vue'),
  },
  {
    path: '/information-management/developer-app-approval/view-app/:appId',
    name: 'soil-management',
    page: 'viewAppDetails',
    group: 'info-management',
    title: 'App approval for developers',
    back: '/information-management/developer-app-approval',
    // Shows the one application named by :appId, so its back leads to the list of applications and
    // not to information management.
    load: () => import('./applications/ApplicationPage.vue'),
  },
] satisfies AreaRoute[]
