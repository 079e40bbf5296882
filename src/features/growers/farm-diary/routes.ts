import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/kirvo-farms/create/:plotId',
    name: 'activity-creation-dashboard',
    page: 'createActivityDashboard',
    title: 'activity_create_dashboard_top_nav_lable',
    back: '/dashboard',
    load: () => import('./chooser/ActivityChooser.vue'),
  },
  {
    path: '/kirvo-farms/create/:plotId/:activity',
    name: 'activity-creation',
    page: 'createActivity',
    load: () => import('./entry/ActivityPage.vue'),
  },
  {
    path: '/kirvo-farms/update/:activityId',
    name: 'activity-update',
    page: 'createActivity',
    load: () => import('./entry/ActivityPage.vue'),
  },
] satisfies AreaRoute[]
