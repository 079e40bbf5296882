/*
 * Routes for the seasons of a variety, the ages of a season and the zones of an age, each nested
 * in the address of the one before, and a separate page for agro-climatic zones. Pages read crop,
 * variety, season and age from the address.
 */
import type { AreaRoute } from '@/features/routes'

/**
 * The helpers in `address.ts` build addresses of this shape, so pattern and helpers have to change
 * together.
 */
const VARIETY = '/information-management/crops/:crop/:variety'

export default [
  {
    path: `${VARIETY}/seasons`,
    name: 'crop-variety-season-management',
    page: 'manageCropSeason',
    group: 'info-management',
    load: () => import('./seasons/SeasonsPage.vue'),
  },
  {
    path: `${VARIETY}/season/:season/ages`,
    name: 'crop-variety-season-age-management',
    page: 'manageCropAge',
    group: 'info-management',
    load: () => import('./ages/AgesPage.vue'),
  },
  {
    path: `${VARIETY}/season/:season/age/:ageId`,
    name: 'crop-variety-season-age-zone-list',
    page: 'manageCropAgeClimaticZone',
    group: 'info-management',
    load: () => import('./properties/AgePage.vue'),
  },
  {
    path: '/information-management/manage-agro-climatic-zone',
    name: 'manage-agro-climatic-zone',
    page: 'manageAgroClimaticZone',
    group: 'info-management',
    title: 'manage_agro_climatic_zone_navbar_title',
    back: '/information-management',
    load: () => import('./zones/ZonesPage.vue'),
  },
] satisfies AreaRoute[]
