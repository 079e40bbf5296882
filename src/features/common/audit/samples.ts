/*
 * Holds sample entries for two of the audit paths.
 */
import type { Samples } from '@/features/routes'

export default {
  '/account-activities/internal-audits': { as: '9000000031' },
  '/audit': { as: '9000000031' },
} satisfies Samples
