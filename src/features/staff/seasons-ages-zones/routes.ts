import { SAMPLE_AGE, SAMPLE_SEASON, SAMPLE_VARIETY } from '../cropSets'
import type { AreaRoute } from '@/features/routes'

const VARIETY = '/information-management/crops/:crop/:variety'

export default [
  {
    path: `${VARIETY}/seasons`,
    name: 'crop-variety-season-management',
    page: 'manageCropSeason',
    group: 'info-management',
    load: () => import('./seasons/SeasonsPage.vue'),
    props: true,
    rebuildOn: ['crop', 'variety'],
    sample: { at: `${SAMPLE_VARIETY}/seasons?name=Sonaka`, as: '9000000032' },
  },
  {
    path: `${VARIETY}/season/:season/ages`,
    name: 'crop-variety-season-age-management',
    page: 'manageCropAge',
    group: 'info-management',
    load: () => import('./ages/AgesPage.vue'),
    props: true,
    rebuildOn: ['crop', 'variety', 'season'],
    sample: { at: `${SAMPLE_SEASON}/ages`, as: '9000000032' },
  },
  {
    path: `${VARIETY}/season/:season/age/:ageId`,
    name: 'crop-variety-season-age-zone-list',
    page: 'manageCropAgeClimaticZone',
    group: 'info-management',
    load: () => import('./properties/AgePage.vue'),
    props: true,
    rebuildOn: ['crop', 'variety', 'season', 'ageId'],
    sample: { at: SAMPLE_AGE, as: '9000000032' },
  },
  {
    path: '/information-management/manage-agro-climatic-zone',
    name: 'manage-agro-climatic-zone',
    page: 'manageAgroClimaticZone',
    group: 'info-management',
    title: 'manage_agro_climatic_zone_navbar_title',
    back: '/information-management',
    load: () => import('./zones/ZonesPage.vue'),
    sample: { as: '9000000032' },
  },
] satisfies AreaRoute[]
