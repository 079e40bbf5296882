import { hoursSince, type DateLike } from '@/format'

/** Charge in percent as the device reports it; nothing without a reading. */
export function batteryIcon(charge?: number | null): string | undefined {
  if (charge === undefined || charge === null || Number.isNaN(charge)) return undefined
  const step = charge === 0 ? 0 : [10, 25, 50, 75].find((limit) => charge <= limit)
  return `/battery/${step ?? 100}.svg`
}

export interface Signal {
  icon: string
  /** Text key of what the icon shows. */
  name: string
}

const NO_SIGNAL: Signal = { icon: '/no-rssi.svg', name: 'signal_none' }
const SIGNALS: [below: number, signal: Signal][] = [
  [2, NO_SIGNAL],
  [10, { icon: '/marginal-signal.svg', name: 'signal_very_weak' }],
  [15, { icon: '/bad-signal.svg', name: 'signal_weak' }],
  [20, { icon: '/good-signal.svg', name: 'signal_good' }],
  [26, { icon: '/very-good-signal.svg', name: 'signal_very_good' }],
  [32, { icon: '/excellent-signal.svg', name: 'signal_excellent' }],
]

/** From so many hours on a device counts as silent. */
const SILENT = 3

/** Whether what was measured then still tells how things are now. What follows from an older reading is no verdict. */
export const isPresent = (measuredOn?: DateLike | null) => hoursSince(measuredOn) < SILENT

/** Whether a device has fallen silent; one that never spoke has not. */
export const isSilent = (lastSync?: DateLike | null) => hoursSince(lastSync) >= SILENT

/** Strength from 0 to 31. Whoever is silent has no signal, whatever it was. */
export function signalOf(strength?: number | null, lastSync?: DateLike | null): Signal | undefined {
  if (!strength || !lastSync || !isPresent(lastSync)) return NO_SIGNAL
  if (strength < -1) return undefined
  return strength > 31 ? NO_SIGNAL : SIGNALS.find(([below]) => strength < below)?.[1]
}

/** What to tell about a device that has been silent for so many hours: a text key. */
export function silenceWarning(hours: number): string | undefined {
  if (hours >= 48) return 'device_restart_alert_message_after_48_hours'
  if (hours >= 24) return 'device_restart_alert_message_after_24_hours_before_48_hours'
  return hours >= SILENT ? 'device_restart_alert_message_after_3_hours_before_24_hours' : undefined
}
