/*
 * Gives the routes of this feature a sample to open them with. A pattern with parameters needs
 * `at`, a concrete address that fills them in; one without is an address already and carries `as`
 * alone.
 */
import type { Samples } from '@/features/routes'
import { SET_PATH } from '../cropSets'
import { sampleSet, SAMPLE_VARIETY } from '../sampleSets'

/**
 * Keys built from SET_PATH follow that route when it changes, and their addresses start from the
 * same sampleSet(). A new route below a set needs both, with each further parameter filled in, as
 * G1 stands for :groupIdentifier. The satisfies at the end checks the shape but keeps the exact
 * keys in the type.
 */
export default {
  '/information-management/crops': { as: '9000000032' },
  '/information-management/crops/:crop': { at: '/information-management/crops/KIRVO_CROP_GRAPE', as: '9000000032' },
  '/information-management/crops/:crop/:variety': { at: SAMPLE_VARIETY, as: '9000000032' },
  [SET_PATH]: { at: sampleSet(), as: '9000000032' },
  [`${SET_PATH}/model/:modelIdentifier`]: { at: `${sampleSet()}/model/GRAPE_DOWNY_MILDEW`, as: '9000000032' },
  [`${SET_PATH}/model/:modelIdentifier/group/:groupIdentifier`]: {
    at: `${sampleSet()}/model/GRAPE_DOWNY_MILDEW/group/G1`,
    as: '9000000032',
  },
  '/information-management/soil': { as: '9000000032' },
  '/information-management/soil/:soilType': {
    at: '/information-management/soil/KIRVO_SOIL_SANDY_LOAM',
    as: '9000000032',
  },
  '/information-management/crop-planner-localization': { as: '9000000032' },
  '/information-management/manage-spray-recom-localization': { as: '9000000032' },
  '/information-management/manage-irrigation-framework/': { as: '9000000032' },
  '/information-management/manage-spray-recom-default/': { as: '9000000032' },
  '/information-management/manage-spray-recom-default/:cropIdentifier': {
    at: '/information-management/manage-spray-recom-default/KIRVO_CROP_GRAPE',
    as: '9000000032',
  },
  [`${SET_PATH}/customer-config-upload`]: { at: `${sampleSet()}/customer-config-upload`, as: '9000000032' },
} satisfies Samples
