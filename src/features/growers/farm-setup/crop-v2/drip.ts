import type { DripDetails } from '@/backend'

/** The number with which an entry begins, whatever follows it; nothing as long as one of the five is missing or 0. */
export function readDrip(entries: Partial<Record<keyof DripDetails, string>>): DripDetails | null {
  const read = (name: keyof DripDetails) => parseFloat(entries[name] ?? '')
  const details = {
    emitterSpacing: read('emitterSpacing'),
    lateralSpacing: read('lateralSpacing'),
    emitterCount: Math.trunc(read('emitterCount')),
    efficiency: read('efficiency'),
    flowRate: read('flowRate'),
  }
  return Object.values(details).every(Boolean) ? details : null
}
