import type { AreaRoute } from '@/features/routes'

const planner = { title: 'topbar_nav_title_action_items', back: '/dashboard', props: true, rebuildOn: ['seasonId'] }

export default [
  {
    ...planner,
    path: '/crop-planner-vue/season/:seasonId',
    name: 'crop-planner-vue',
    page: 'CropPlannerVue',
    load: () => import('./timeline/PlannerPage.vue'),
    sample: { at: '/crop-planner-vue/season/crop-of-plot-thompson' },
  },
  {
    ...planner,
    path: '/crop-planner-vue-v2/season/:seasonId',
    name: 'crop-planner-vue-v2',
    page: 'CropPlannerVueV2',
    load: () => import('./timeline/PlannerPage.vue'),
    sample: { as: '9000000002', at: '/crop-planner-vue-v2/season/crop-of-plot-v2-grape' },
  },
  {
    ...planner,
    path: '/crop-planner/season/:seasonId',
    name: 'crop-planner',
    page: 'cropPlanner',
    load: () => import('./timeline/PlannerPage.vue'),
    sample: { at: '/crop-planner/season/crop-of-plot-bhagwa' },
  },
  {
    path: '/crop-planner-vue-v2/season/:seasonId/spray',
    name: 'crop-planner-v2-spray',
    title: 'topbar_nav_title_planner_spray',
    back: '/dashboard',
    page: 'CropPlannerSpray',
    load: () => import('./sprays/SpraysPage.vue'),
    props: true,
    rebuildOn: ['seasonId'],
    sample: { as: '9000000002', at: '/crop-planner-vue-v2/season/crop-of-plot-v2-grape/spray' },
  },
  {
    path: '/crop-history',
    name: 'crop-history',
    topLevel: true,
    page: 'HarvestedCropSeasonPage',
    load: () => import('./history/PastSeasonsPage.vue'),
  },
  {
    path: '/crop-history/:plotId',
    name: 'crop-history',
    title: 'nav_crop_history',
    page: 'HarvestedCropSeasonPage',
    load: () => import('./history/PastSeasonsPage.vue'),
    props: true,
    rebuildOn: ['plotId'],
    sample: { at: '/crop-history/plot-thompson' },
  },
  {
    path: '/harvested-crop-data/plot/:plotId/season/:seasonId',
    name: 'harvested-crop-data',
    title: 'nav_crop_history',
    back: '/crop-history',
    page: 'harvestedCropData',
    load: () => import('./history/PastSeasonPage.vue'),
    props: true,
    rebuildOn: ['plotId', 'seasonId'],
    sample: { at: '/harvested-crop-data/plot/plot-thompson/season/season-past-crop-of-plot-thompson' },
  },
] satisfies AreaRoute[]
