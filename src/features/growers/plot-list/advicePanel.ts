/*
 * Decides whether a card shows its advice panel, from the customer's type, the plot's device and
 * the entitlements.
 */
import type { PlotRecord } from '@/backend'
import { customer, hasEntitlement } from '@/session'
import { advisesByV2 } from './generation'

/** Whether a plot's card tells what to do today. */
export function isActionablePanelAllowed(
  { farmId, sensorData }: PlotRecord,
  farmsWithMainUnit: readonly string[],
  isPlanned = false,
): boolean {
  const type = customer.value?.type
  const isSoilUnit = sensorData?.deviceType === 'GSM_NODE4'
  // A GSM_NODE4 unit needs its farm in farmsWithMainUnit, or the entitlement; any other device, or
  // none, passes here.
  const isServed =
    !isSoilUnit || farmsWithMainUnit.includes(farmId ?? '') || hasEntitlement('ENABLE_SMART_IRRIGATION_SM_UNIT')
  if (!type) return false
  if (advisesByV2()) {
    const hasData = !!sensorData || hasEntitlement('ENABLE_SMART_IRRIGATION_SM_UNIT')
    return type !== 'DEMO' && hasEntitlement('ENABLE_CROP_PLANNER_V2') && hasData && isServed
  }
  return type === 'DEMO' ? isPlanned : isServed
}
