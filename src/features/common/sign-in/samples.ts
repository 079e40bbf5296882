/*
 * Both sign-in pages have a sample with `as` null.
 */
import type { Samples } from '@/features/routes'

export default {
  '/': { as: null },
  '/forgot-password': { as: null },
} satisfies Samples
