/*
 * Declares the diary's pages for choosing, writing and correcting an activity, each loaded on
 * demand. The two that create pass through forWriters first.
 */
import type { AreaRoute } from '@/features/routes'

/** Nobody fills in a form that would be refused. */
const forWriters = async ({ activity = 'SCOUTING' }) =>
  (await import('@/session')).mayRecord(activity) ? undefined : '/dashboard'

/**
 * The first path has no :activity, so forWriters asks about SCOUTING there.
 */
export default [
  {
    path: '/kirvo-farms/create/:plotId',
    name: 'activity-creation-dashboard',
    page: 'createActivityDashboard',
    title: 'activity_create_dashboard_top_nav_lable',
    back: '/dashboard',
    load: () => import('./chooser/ActivityChooser.vue'),
    enter: forWriters,
  },
  {
    path: '/kirvo-farms/create/:plotId/:activity',
    name: 'activity-creation',
    page: 'createActivity',
    load: () => import('./entry/ActivityPage.vue'),
    enter: forWriters,
  },
  {
    path: '/kirvo-farms/update/:activityId',
    name: 'activity-update',
    page: 'createActivity',
    // Shares its page with creation, but gets an activityId instead of a plot and a type.
    load: () => import('./entry/ActivityPage.vue'),
  },
] satisfies AreaRoute[]
