/*
 * Maps the page patterns of model administration to sample entries that share one `as` value.
 * Patterns with a parameter also give a concrete address in `at`, and all build on `HOME`, so they
 * follow when it changes.
 */
import type { Samples } from '@/features/routes'
import { HOME } from './addresses'

const as = '9000000032'

/**
 * The keys keep placeholders such as `:pestIdentifier`; only `at` fills them in.
 */
export default {
  [HOME]: { as },
  [`${HOME}/disease-pest-models`]: { as },
  [`${HOME}/disease-pest-models/crop/:cropIdentifier`]: { at: `${HOME}/disease-pest-models/crop/KIRVO_CROP_GRAPE`, as },
  [`${HOME}/disease-pest-models/pest/:pestIdentifier`]: {
    at: `${HOME}/disease-pest-models/pest/GRAPE_FUNGAL_DOWNY_MILDEW`,
    as,
  },
  [`${HOME}/monitoring-interval`]: { as },
  [`${HOME}/monitoring-interval/crop/:cropIdentifier`]: { at: `${HOME}/monitoring-interval/crop/KIRVO_CROP_GRAPE`, as },
  [`${HOME}/risk-categories`]: { as },
  [`${HOME}/pest-monitoring-window`]: { as },
  [`${HOME}/spray-upload/:pestIdentifier`]: { at: `${HOME}/spray-upload/GRAPE_FUNGAL_DOWNY_MILDEW?customer=false`, as },
} satisfies Samples
