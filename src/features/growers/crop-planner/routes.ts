/*
 * Maps the addresses of the crop planner, its sprays and the past seasons to pages that are
 * imported on demand. Three planner addresses open the same component, so a change to it reaches
 * all of them. `plannerRoute` in this feature's index puts two of these paths together itself, so
 * they have to be renamed in both places.
 */
import type { AreaRoute } from '@/features/routes'

/**
 * Spread first into each planner entry, so a key that the entry sets itself would win over the
 * shared one.
 */
const planner = {
  title: 'topbar_nav_title_action_items',
  back: '/dashboard',
  ofToday: true,
  findsPlace: true,
} as const

export default [
  {
    ...planner,
    path: '/crop-planner-vue/season/:seasonId',
    name: 'crop-planner-vue',
    page: 'CropPlannerVue',
    load: () => import('./timeline/PlannerPage.vue'),
  },
  {
    ...planner,
    path: '/crop-planner-vue-v2/season/:seasonId',
    name: 'crop-planner-vue-v2',
    page: 'CropPlannerVueV2',
    load: () => import('./timeline/PlannerPage.vue'),
  },
  {
    ...planner,
    path: '/crop-planner/season/:seasonId',
    name: 'crop-planner',
    page: 'cropPlanner',
    load: () => import('./timeline/PlannerPage.vue'),
  },
  {
    path: '/crop-planner-vue-v2/season/:seasonId/spray',
    name: 'crop-planner-v2-spray',
    title: 'topbar_nav_title_planner_spray',
    back: '/dashboard',
    page: 'CropPlannerSpray',
    load: () => import('./sprays/SpraysPage.vue'),
  },
  {
    path: '/crop-history',
    name: 'crop-history',
    topLevel: true,
    page: 'HarvestedCropSeasonPage',
    // The same page serves the history with and without a plot in its address.
    load: () => import('./history/PastSeasonsPage.vue'),
  },
  {
    path: '/crop-history/:plotId',
    name: 'crop-history',
    title: 'nav_crop_history',
    page: 'HarvestedCropSeasonPage',
    load: () => import('./history/PastSeasonsPage.vue'),
  },
  {
    path: '/harvested-crop-data/plot/:plotId/season/:seasonId',
    name: 'harvested-crop-data',
    title: 'nav_crop_history',
    back: '/crop-history',
    page: 'harvestedCropData',
    load: () => import('./history/PastSeasonPage.vue'),
  },
] satisfies AreaRoute[]
