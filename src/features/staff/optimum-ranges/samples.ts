/*
 * Samples for the optimum range routes, keyed by the same patterns as the routes.
 */
import type { Samples } from '@/features/routes'
import { SET_PATH } from '../cropSets'
import { sampleSet } from '../sampleSets'

/**
 * Patterns with parameters carry a filled-in address in `at`. The default one has to use `true`,
 * as the route's `enter` turns other values away.
 */
export default {
  '/information-management/optimum-range/default': { as: '9000000032' },
  '/information-management/optimum-range/default/:isDefault/:propertyIdentifier': {
    at: '/information-management/optimum-range/default/true/temperature',
    as: '9000000032',
  },
  [`${SET_PATH}/optimum-range/:propertyIdentifier`]: {
    at: `${sampleSet()}/optimum-range/primary_soil_moisture`,
    as: '9000000032',
  },
  '/information-management/manage-optimum-range-color-status': { as: '9000000032' },
} satisfies Samples
