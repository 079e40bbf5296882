/*
 * Lists one page under its path; its component is imported only once `load` is called.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/information-management/feature-launch-discovery-alerts/view',
    name: 'view-feature-launch-discovery-alerts',
    title: 'story_news',
    page: 'FeatureLaunchDiscoveryAlertsView',
    load: () => import('./feature-launch/FeaturesPage.vue'),
  },
] satisfies AreaRoute[]
