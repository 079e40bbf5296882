import type { EntitlementChange, EntitlementDefinition } from '../backend'

/** No longer in use: it has no switch, and whoever is saved loses it. */
const GONE = 'ENABLE_MICRO_CLIMATE'
const PAIR = ['ENABLE_NOWCASTING_FORECAST', 'ENABLE_RAINFALL_RADAR_FORECAST']

export const forSupport: EntitlementDefinition[] = [
  { entitlement: 'ENABLE_MANAGE_USER', name: 'Manage user' },
  { entitlement: 'ENABLE_AUDIT', name: 'Customer action audit' },
]

export const BOTH_FORECASTS = 'Nowcasting and Radar entitlements can not be active together!'
/** Of nowcasting and radar only one can be on. */
export const clashes = (keys: readonly string[]) => PAIR.every((key) => keys.includes(key))
/** Whether a tap on the switch would put the second of the two beside the first. */
export const wouldClash = (held: readonly string[], key: string) =>
  PAIR.includes(key) && !held.includes(key) && PAIR.some((other) => other !== key && held.includes(other))

export const hasSwitch = ({ entitlement }: EntitlementDefinition) => entitlement !== GONE

/** What a save gives and takes. Keys without a row are left alone. */
export function changeOf(
  rows: readonly EntitlementDefinition[],
  held: readonly string[],
  keys: readonly string[],
): EntitlementChange | undefined {
  const added = rows.filter(({ entitlement }) => keys.includes(entitlement) && !held.includes(entitlement))
  const deleted = rows.filter(({ entitlement }) => held.includes(entitlement) && !keys.includes(entitlement))
  if (!added.length && !deleted.length) return undefined
  const keysOf = (list: EntitlementDefinition[]) => list.map(({ entitlement }) => entitlement)
  const namesOf = (list: EntitlementDefinition[]) => list.map(({ name }) => name)
  return { added: keysOf(added), deleted: keysOf(deleted), addedNames: namesOf(added), deletedNames: namesOf(deleted) }
}

/** New customers who pay or try get the stages of their crop along with its degree days. */
export function withGrowthStage(keys: readonly string[], type: string): string[] {
  const lacksStages = !keys.includes('ENABLE_CROP_FRAMEWORK_V2') && !keys.includes('ENABLE_CROP_GROWTH_STAGE')
  const isMeant = (type === 'PAID' || type === 'TRIAL') && keys.includes('ENABLE_GROWING_DEGREE_DAYS')
  return isMeant && lacksStages ? [...keys, 'ENABLE_CROP_GROWTH_STAGE'] : [...keys]
}
