import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/plot-dashboard-v3/:plotId/:paramLv1?/:paramLv2?/:paramLv3?/:paramLv4?',
    name: 'plot-dashboard-v3',
    page: 'PlotDashboardV3',
    sample: { at: '/plot-dashboard-v3/plot-thompson/current/my-sensors' },
    load: () => import('./PlotDashboardV3.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
] satisfies AreaRoute[]
