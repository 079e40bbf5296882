/*
 * Gives each settings page its sample values; the pattern with a parameter also gets a concrete
 * address, with app-rain-diary as :appId.
 */
import type { Samples } from '@/features/routes'

export default {
  '/information-management/billing-plan': { as: '9000000099' },
  '/information-management/manage-app-version': { as: '9000000099' },
  '/information-management/developer-app-approval': { as: '9000000099' },
  '/information-management/developer-app-approval/view-app/:appId': {
    at: '/information-management/developer-app-approval/view-app/app-rain-diary',
    as: '9000000099',
  },
} satisfies Samples
