/*
 * Lists the pages for farms, plots and their set-up, each with its address pattern and a function
 * that imports the page. The two lists are joined into the one default export, farms first.
 */
import type { AreaRoute } from '@/features/routes'

/**
 * The import sits inside a function, so a page's code is fetched when load is called and not with
 * this list.
 */
const farms: AreaRoute[] = [
  { path: '/farm', name: 'farm', topLevel: true, page: 'Farm', load: () => import('./farms/FarmsPage.vue') },
  {
    path: '/add-farm',
    name: 'add-farm',
    title: 'page_add_farm_title',
    noBottomBar: true,
    page: 'addFarm',
    load: () => import('./farms/AddFarmPage.vue'),
  },
  {
    path: '/farm/:farmId',
    name: 'plot',
    title: 'farm_plot_page_heading',
    page: 'Plot',
    back: '/farm',
    load: () => import('./plots/PlotsPage.vue'),
  },
  {
    path: '/farm/:farmId/plot/:plotId',
    name: 'plotdetails',
    page: 'PlotDetails',
    keepOn: ['farmId'],
    load: () => import('./plot-details/PlotDetailsPage.vue'),
  },
]

/**
 * Some of these addresses are also built by hand: addCropPath makes both crop addresses, and
 * useAddPlot leads to crop-v2-add-crop and device-add. A path changed here must change there as
 * well.
 */
const wizards: AreaRoute[] = [
  {
    path: '/farm-management/create',
    name: 'add-plot',
    title: 'page_add_plot_title',
    noBottomBar: true,
    page: 'farmPlotAddFlow',
    load: () => import('./wizards/FarmPlotAddFlow.vue'),
  },
  {
    path: '/crop-add/:plotId',
    name: 'add-crop',
    title: 'page_crop_add_crop_label',
    noBottomBar: true,
    page: 'addCrop',
    load: () => import('./wizards/AddCrop.vue'),
  },
  {
    path: '/crop-v2-add-crop/:plotId',
    name: 'crop-v2-add-crop',
    page: 'CropV2AddCrop',
    load: () => import('./crop-v2/CropV2AddCrop.vue'),
  },
  {
    path: '/device-add/:plotId',
    name: 'add-device',
    title: 'page_attach_device_to_plot_label',
    noBottomBar: true,
    page: 'addDevice',
    load: () => import('./wizards/AddDevice.vue'),
  },
  {
    path: '/select-plot',
    name: 'select-plot',
    title: 'page_assign_plot_to_device',
    noBottomBar: true,
    page: 'selectPlotFlow',
    load: () => import('./wizards/SelectPlotFlow.vue'),
  },
]

/**
 * The type is checked here, so an entry that doesn't fit AreaRoute fails at compile time.
 */
export default [...farms, ...wizards] satisfies AreaRoute[]
