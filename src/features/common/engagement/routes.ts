import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/information-management/feature-launch-discovery-alerts/view',
    name: 'view-feature-launch-discovery-alerts',
    page: 'FeatureLaunchDiscoveryAlertsView',
    load: () => import('./feature-launch/FeaturesPage.vue'),
    sample: {
      at: '/information-management/feature-launch-discovery-alerts/view?alertId=alert-satellite',
      as: '9000000072',
    },
  },
] satisfies AreaRoute[]
