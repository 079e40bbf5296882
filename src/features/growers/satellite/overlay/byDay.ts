import type { SatelliteAdvisory } from '../backend'

/** Days in the order in which they first come, each with its advisories. */
export function byDay(advisories: readonly SatelliteAdvisory[]) {
  const days = new Map<string, SatelliteAdvisory[]>()
  for (const advisory of advisories) days.set(advisory.date, [...(days.get(advisory.date) ?? []), advisory])
  return [...days].map(([date, list]) => ({ date, advisories: list }))
}
