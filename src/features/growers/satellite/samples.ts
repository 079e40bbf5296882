/*
 * Gives an example address for each of the two satellite imagery routes.
 */
import type { Samples } from '@/features/routes'

export default {
  '/satellite-imagery/:plotId': { at: '/satellite-imagery/plot-bhagwa?edit=true' },
  '/satellite-imagery-overlay/:plotId': { at: '/satellite-imagery-overlay/plot-thompson' },
} satisfies Samples
