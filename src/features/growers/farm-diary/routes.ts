import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/kirvo-farms/create/:plotId',
    name: 'activity-creation-dashboard',
    sample: { at: '/kirvo-farms/create/plot-thompson' },
    page: 'createActivityDashboard',
    title: 'activity_create_dashboard_top_nav_lable',
    back: '/dashboard',
    load: () => import('./chooser/ActivityChooser.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/kirvo-farms/create/:plotId/:activity',
    name: 'activity-creation',
    sample: { at: '/kirvo-farms/create/plot-thompson/WEEDING' },
    page: 'createActivity',
    load: () => import('./entry/ActivityPage.vue'),
    props: true,
    rebuildOn: ['plotId', 'activity'],
  },
  {
    path: '/kirvo-farms/update/:activityId',
    name: 'activity-update',
    sample: { at: '/kirvo-farms/update/activity-patil-11' },
    page: 'createActivity',
    load: () => import('./entry/ActivityPage.vue'),
    props: true,
    rebuildOn: ['plotId', 'activity', 'activityId'],
  },
] satisfies AreaRoute[]
