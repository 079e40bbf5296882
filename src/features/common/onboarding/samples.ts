/*
 * Holds one sample entry, keyed by the path of its route.
 */
import type { Samples } from '@/features/routes'

export default {
  '/get-started': { as: '9000000021' },
} satisfies Samples
