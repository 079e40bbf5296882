/*
 * Samples for the season, age and zone routes.
 */
import type { Samples } from '@/features/routes'
import { SAMPLE_AGE, SAMPLE_SEASON, SAMPLE_VARIETY } from '../sampleSets'

const VARIETY = '/information-management/crops/:crop/:variety'

/**
 * Keys are the routes' patterns, while `at` is a real address with each parameter filled in; the
 * zone page has no parameters and needs none.
 */
export default {
  [`${VARIETY}/seasons`]: { at: `${SAMPLE_VARIETY}/seasons?name=Sonaka`, as: '9000000032' },
  [`${VARIETY}/season/:season/ages`]: { at: `${SAMPLE_SEASON}/ages`, as: '9000000032' },
  [`${VARIETY}/season/:season/age/:ageId`]: { at: SAMPLE_AGE, as: '9000000032' },
  '/information-management/manage-agro-climatic-zone': { as: '9000000032' },
} satisfies Samples
