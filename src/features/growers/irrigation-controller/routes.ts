/*
 * Registers the irrigation integration page, whose code is imported only when `load` runs.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/irrigation-integration',
    name: 'irrigation-integration',
    page: 'IrrigationIntegration',
    noBottomBar: true,
    load: () => import('./set-up/IntegrationPage.vue'),
  },
] satisfies AreaRoute[]
