import type { AreaRoute } from '../routes'

export default [
  {
    path: '/plot-dashboard/:plotId/:nodevice',
    page: 'PlotDashboard',
    load: () => import('./second/PlotDashboard.vue'),
    // The backend checks every call; this spares a visitor a page of refusals.
    enter: async ({ plotId }) => (await import('./second/enter')).enter(plotId!),
    props: true,
    rebuildOn: ['plotId', 'nodevice'],
    sample: { at: '/plot-dashboard/plot-chavan/GSM_GATEWAY', as: '9000000008' },
  },
] satisfies AreaRoute[]
