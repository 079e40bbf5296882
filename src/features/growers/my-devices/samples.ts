/*
 * Gives the device route a concrete address with its parameter filled in.
 */
import type { Samples } from '@/features/routes'

export default {
  '/my-device/:deviceId': { at: '/my-device/861234050009062' },
} satisfies Samples
