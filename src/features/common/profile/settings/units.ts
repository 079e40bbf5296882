import type { Customer } from '@/backend'

export type Units = NonNullable<Customer['internationalization']>
export type UnitField = keyof Units

/** What counts as chosen, with what is on its way to the backend. What nobody has chosen is left out. */
export function chosenUnits(stored: Units = {}, underWay: Units = {}): Units {
  const chosen = [...Object.entries(stored), ...Object.entries(underWay)].filter(([, value]) => value)
  return { rainfallMeasurementUnit: 'MM', ...Object.fromEntries(chosen) }
}
