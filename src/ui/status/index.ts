/*
 * Gathers the status components in one object, so one import brings them all.
 */
import Battery from './Battery.vue'
import BatteryAndSyncError from './BatteryAndSyncError.vue'
import DirectionIndicator from './DirectionIndicator.vue'
import SignalStatus from './SignalStatus.vue'

export const status = { Battery, BatteryAndSyncError, DirectionIndicator, SignalStatus }
