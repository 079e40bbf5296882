/*
 * Lists the routes for farms and plots and those of the wizards that add plots, crops and devices,
 * joined into one table. Each page is imported inside load, so it is fetched only when that
 * function is called.
 */
import type { AreaRoute } from '../routes'

const farms: AreaRoute[] = [
  { path: '/farm', name: 'farm', page: 'Farm', load: () => import('./farms/FarmsPage.vue') },
  { path: '/add-farm', name: 'add-farm', page: 'addFarm', load: () => import('./farms/AddFarmPage.vue') },
  {
    path: '/farm/:farmId',
    page: 'Plot',
    load: () => import('./plots/PlotsPage.vue'),
    props: true,
    rebuildOn: ['farmId'],
  },
  {
    path: '/farm/:farmId/plot/:plotId',
    name: 'plotdetails',
    page: 'PlotDetails',
    // The path holds farmId too, but rebuildOn names plotId alone.
    load: () => import('./plot-details/PlotDetailsPage.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
]

/**
 * Wizards whose path holds a plotId set props and name that id in rebuildOn; the other two take no
 * parameter and set neither.
 */
const wizards: AreaRoute[] = [
  {
    path: '/farm-management/create',
    name: 'add-plot',
    page: 'farmPlotAddFlow',
    load: () => import('./wizards/FarmPlotAddFlow.vue'),
  },
  {
    path: '/crop-add/:plotId',
    name: 'add-crop',
    page: 'addCrop',
    load: () => import('./wizards/AddCrop.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/crop-v2-add-crop/:plotId',
    name: 'crop-v2-add-crop',
    page: 'CropV2AddCrop',
    load: () => import('./crop-v2/CropV2AddCrop.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/device-add/:plotId',
    name: 'add-device',
    page: 'addDevice',
    load: () => import('./wizards/AddDevice.vue'),
    props: true,
    rebuildOn: ['plotId'],
  },
  {
    path: '/select-plot',
    name: 'select-plot',
    page: 'selectPlotFlow',
    load: () => import('./wizards/SelectPlotFlow.vue'),
  },
]

export default [...farms, ...wizards] satisfies AreaRoute[]
