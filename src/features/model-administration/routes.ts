/*
 * Lists the staff pages for disease and pest models: a home page, and below it the tools with
 * their own pages. Paths and back links are built from HOME, so moving the area means changing one
 * line, apart from the links that other code holds.
 */
import type { AreaRoute } from '../routes'

const HOME = '/information-management/disease-pest-v2'
/**
 * Shared by the samples of all these routes.
 */
const as = '9000000032'

export default [
  {
    path: HOME,
    name: 'disease-pest-v2',
    page: 'DiseasePestV2',
    load: () => import('./home/ModelToolsPage.vue'),
    title: 'manage_disease_pest_v2_navbar_title',
    back: '/information-management',
    sample: { as },
  },
  {
    path: `${HOME}/monitoring-interval`,
    name: 'disease-pest-v2-monitoring-interval',
    page: 'MonitoringIntervalCropSelect',
    load: () => import('./home/CropsPage.vue'),
    title: 'Pest Monitoring Interval',
    back: HOME,
    sample: { as },
  },
  {
    path: `${HOME}/monitoring-interval/crop/:cropIdentifier`,
    name: 'disease-pest-v2-monitoring-interval',
    page: 'MonitoringInterval',
    // The crop comes from the path: /monitoring-interval/crop/KIRVO_CROP_GRAPE hands the page the
    // prop cropIdentifier as "KIRVO_CROP_GRAPE". Its back link leads to the choice of crops, not
    // to HOME.
    load: () => import('./monitoring-interval/MonitoringIntervalPage.vue'),
    title: 'Add new Pest Monitoring Interval',
    back: `${HOME}/monitoring-interval`,
    props: true,
    rebuildOn: ['cropIdentifier'],
    sample: { at: `${HOME}/monitoring-interval/crop/KIRVO_CROP_GRAPE`, as },
  },
  {
    path: `${HOME}/risk-categories`,
    name: 'disease-pest-v2-risk-categories',
    page: 'RiskCategories',
    load: () => import('./risk-categories/RiskCategoriesPage.vue'),
    title: 'Risk Categories',
    back: HOME,
    sample: { as },
  },
  {
    path: `${HOME}/pest-monitoring-window`,
    name: 'disease-pest-v2-monitoring-window',
    page: 'PestMonitoringWindow',
    load: () => import('./monitoring-window/MonitoringWindowPage.vue'),
    title: 'Pest Monitoring Window',
    back: HOME,
    sample: { as },
  },
] satisfies AreaRoute[]
