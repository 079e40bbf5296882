import type { AreaRoute } from '@/features/routes'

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
    sample: { at: '/farm/farm-sahyadri' },
    page: 'Plot',
    back: '/farm',
    load: () => import('./plots/PlotsPage.vue'),
    props: true,
    rebuildOn: ['farmId'],
  },
  {
    path: '/farm/:farmId/plot/:plotId',
    name: 'plotdetails',
    sample: { at: '/farm/farm-sahyadri/plot/plot-thompson' },
    page: 'PlotDetails',
    load: () => import('./plot-details/PlotDetailsPage.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
]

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
    sample: { at: '/crop-add/plot-thompson' },
    page: 'addCrop',
    load: () => import('./wizards/AddCrop.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/crop-v2-add-crop/:plotId',
    name: 'crop-v2-add-crop',
    sample: { as: '9000000002', at: '/crop-v2-add-crop/plot-v2-empty' },
    page: 'CropV2AddCrop',
    load: () => import('./crop-v2/CropV2AddCrop.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/device-add/:plotId',
    name: 'add-device',
    title: 'page_attach_device_to_plot_label',
    noBottomBar: true,
    sample: { at: '/device-add/plot-seven' },
    page: 'addDevice',
    load: () => import('./wizards/AddDevice.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/select-plot',
    name: 'select-plot',
    title: 'page_assign_plot_to_device',
    noBottomBar: true,
    sample: { at: '/select-plot?deviceId=100000000000001' },
    page: 'selectPlotFlow',
    load: () => import('./wizards/SelectPlotFlow.vue'),
  },
]

export default [...farms, ...wizards] satisfies AreaRoute[]
