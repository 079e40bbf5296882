import type { AreaRoute } from '@/features/routes'
import { HOME } from './address'

const as = '9000000032'

const forReaders = {
  needs: ['VIEW_CROP_V2_INFO_MGMT'],
  otherwise: '/information-management',
} satisfies Partial<AreaRoute>

export default [
  {
    path: HOME,
    name: 'crop-v2-listing',
    page: 'CropV2Listing',
    load: () => import('./crops/CropsPage.vue'),
    title: 'Crop Framework V2',
    back: '/information-management',
    ...forReaders,
    sample: { as },
  },
  {
    path: `${HOME}/crop/:cropIdentifier`,
    name: 'crop-v2-variety-listing',
    page: 'CropV2VarietyListing',
    load: () => import('./varieties/VarietiesPage.vue'),
    title: 'Crop Framework V2 - Variety Listing',
    back: HOME,
    ...forReaders,
    props: true,
    rebuildOn: ['cropIdentifier'],
    sample: { at: `${HOME}/crop/KIRVO_CROP_GRAPE`, as },
  },
  {
    path: `${HOME}/crop/:cropIdentifier/variety/:varietyIdentifier`,
    name: 'crop-v2-variety-management',
    page: 'CropV2VarietyManagement',
    load: () => import('./variety/VarietyPage.vue'),
    ...forReaders,
    props: true,
    rebuildOn: ['cropIdentifier', 'varietyIdentifier'],
    sample: { at: `${HOME}/crop/KIRVO_CROP_GUAVA/variety/GUAVA_VNR_BIHI`, as },
  },
  {
    path: `${HOME}/varietyProperties/:propertyId`,
    name: 'crop-v2-variety-property',
    page: 'CropV2VarietyProperty',
    load: () => import('./property/PropertyPage.vue'),
    title: 'Crop Framework V2 - Variety Property',
    back: HOME,
    ...forReaders,
    props: true,
    rebuildOn: ['propertyId'],
    sample: { at: `${HOME}/varietyProperties/00000000000000000000006f`, as },
  },
] satisfies AreaRoute[]
