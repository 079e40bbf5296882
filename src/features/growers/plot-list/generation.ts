import { hasEntitlement } from '@/session'

/** Which list of plots the customer has bought. */
export function listGeneration(): 'first' | 'newest' | 'enterprise' {
  if (!hasEntitlement('ENABLE_PLOT_SELECT_V4')) return 'first'
  if (hasEntitlement('ENABLE_ENTERPRISE_DASHBOARD')) return 'enterprise'
  return hasEntitlement('ENABLE_DASHBOARD') ? 'newest' : 'first'
}

/** The first generation's lists know the first crop framework only, whatever the customer grows by. */
export const advisesByV2 = () => hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') && listGeneration() !== 'first'
