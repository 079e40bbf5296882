/*
 * Routes for nutrient management: a dashboard at `HOME` and two pages beneath it, whose `back`
 * leads to the dashboard. The dashboard's own `back` leads up to information management.
 */
import type { AreaRoute } from '@/features/routes'

const HOME = '/information-management/nutrient-management'

export default [
  {
    path: HOME,
    name: 'nutrient-management-dashboard',
    page: 'NutrientManagementDashboard',
    group: 'nutrient-management',
    title: 'Nutrient Management',
    back: '/information-management',
    // The import stands inside a function, so the page's module is fetched only once `load` is
    // called.
    load: () => import('./NutrientsPage.vue'),
  },
  {
    path: `${HOME}/fertilizer-list`,
    name: 'nutrient-management-fertilizer-list',
    page: 'NutrientManagementFertilizerList',
    group: 'nutrient-management',
    title: 'Fertilizer List',
    back: HOME,
    load: () => import('./FertilizersPage.vue'),
  },
  {
    path: `${HOME}/6tier-classification`,
    name: 'nutrient-management-6tier-classification',
    page: 'NutrientManagement6TierClassification',
    group: 'nutrient-management',
    title: 'Nutrient Management',
    back: HOME,
    load: () => import('./TiersPage.vue'),
  },
] satisfies AreaRoute[]
