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
    sample: { at: '/kirvo-farms/activity-details/activity-patil-11' },
    page: 'activityDetails',
    load: () => import('./details/ActivityDetails.vue'),
    props: true,
    rebuildOn: ['activityId'],
  },
  {
    path: '/kirvo-farms/report/:plotId/:activity',
    name: 'activity-report',
    sample: { at: '/kirvo-farms/report/plot-thompson/labourDetails?filter=all&transactionType=EXPENSE' },
    page: 'activityReport',
    load: () => import('./report/ActivityReport.vue'),
    props: true,
    rebuildOn: ['plotId', 'activity'],
  },
] satisfies AreaRoute[]
