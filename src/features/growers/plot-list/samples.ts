/*
 * Samples for the area's routes, keyed by the same paths as routes.ts.
 */
import type { Samples } from '@/features/routes'

export default {
  '/dashboard': { alsoAs: ['9000000004', '9000000009', '9000000086'] },
  '/crop-growth-stage/:id': { at: '/crop-growth-stage/plot-thompson' },
} satisfies Samples
