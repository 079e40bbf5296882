/*
 * Lists the pages of this area with their paths, names and title keys. Each page is imported only
 * when its load function is called, which lets a bundler split it off.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/farm-expenses/',
    name: 'farm-expenses',
    title: 'kirvo_farms_farm_expenses_label',
    page: 'farmExpenses',
    load: () => import('./resources/FarmResources.vue'),
  },
  {
    path: '/kirvo-farms/activity-details/:activityId',
    name: 'activity-details',
    page: 'activityDetails',
    load: () => import('./details/ActivityDetails.vue'),
  },
  {
    path: '/kirvo-farms/report/:plotId/:activity',
    name: 'activity-report',
    page: 'activityReport',
    load: () => import('./report/ActivityReport.vue'),
  },
] satisfies AreaRoute[]
