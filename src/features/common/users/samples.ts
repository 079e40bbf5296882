/*
 * Gives the path with a `:userId` a concrete address.
 */
import type { Samples } from '@/features/routes'

export default {
  '/manage-user-accessright/:userId': { at: '/manage-user-accessright/user-9000000010' },
} satisfies Samples
