/*
 * Declares the farm expenses route, whose page is imported only when load is called.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/farm-expenses/',
    name: 'farm-expenses',
    title: 'kirvo_farms_farm_expenses_label',
    page: 'farmExpenses',
    load: () => import('./resources/FarmResources.vue'),
  },
] satisfies AreaRoute[]
