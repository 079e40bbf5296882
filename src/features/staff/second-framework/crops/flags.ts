import type { CropV2CropRecord, CropV2Flag } from '@/backend'

type Flags = Record<CropV2Flag, boolean>

export const flags: { key: CropV2Flag; title: string; within?: CropV2Flag }[] = [
  { key: 'varietyType', title: 'Variety Type' },
  { key: 'varietyClass', title: 'Variety Class' },
  { key: 'season', title: 'Season' },
  { key: 'age', title: 'Age' },
  { key: 'country', title: 'Country' },
  { key: 'state', title: 'State', within: 'country' },
  { key: 'district', title: 'District', within: 'state' },
  { key: 'elevation', title: 'Elevation' },
]

export const flagsOf = (crop?: CropV2CropRecord) =>
  Object.fromEntries(flags.map(({ key }) => [key, crop?.[key] === true])) as Flags

/** Who doesn't tell countries apart tells no states apart, and so on. */
export function choose(chosen: Flags, key: CropV2Flag, value: boolean): Flags {
  const inner = value ? undefined : flags.find(({ within }) => within === key)
  const next = { ...chosen, [key]: value }
  return inner ? choose(next, inner.key, false) : next
}

/** Only what the stored crop says can differ from it. */
export const isChanged = (crop: CropV2CropRecord, chosen: Flags) =>
  flags.some(({ key }) => key in crop && crop[key] !== chosen[key])
