/*
 * Lists the pages below HOME, from the crops to the varieties of one, a single variety and a set
 * of properties. Each entry spreads in the same right and fallback address.
 */
import type { AreaRoute } from '@/features/routes'
import { HOME } from './address'

/**
 * Shared by the routes below, so a change here alters who may open them all.
 */
const forReaders = {
  needs: ['VIEW_CROP_V2_INFO_MGMT'],
  otherwise: '/information-management',
} satisfies Partial<AreaRoute>

export default [
  {
    path: HOME,
    name: 'crop-v2-listing',
    page: 'CropV2Listing',
    // The dynamic import fetches the page's code only when load is called.
    load: () => import('./crops/CropsPage.vue'),
    title: 'Crop Framework V2',
    back: '/information-management',
    ...forReaders,
  },
  {
    path: `${HOME}/crop/:cropIdentifier`,
    name: 'crop-v2-variety-listing',
    page: 'CropV2VarietyListing',
    load: () => import('./varieties/VarietiesPage.vue'),
    title: 'Crop Framework V2 - Variety Listing',
    back: HOME,
    ...forReaders,
  },
  {
    path: `${HOME}/crop/:cropIdentifier/variety/:varietyIdentifier`,
    name: 'crop-v2-variety-management',
    page: 'CropV2VarietyManagement',
    // This route sets neither title nor back, unlike the others.
    load: () => import('./variety/VarietyPage.vue'),
    ...forReaders,
  },
  {
    path: `${HOME}/varietyProperties/:propertyId`,
    name: 'crop-v2-variety-property',
    page: 'CropV2VarietyProperty',
    load: () => import('./property/PropertyPage.vue'),
    title: 'Crop Framework V2 - Variety Property',
    back: HOME,
    ...forReaders,
  },
] satisfies AreaRoute[]
