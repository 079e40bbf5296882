import { pathTo } from '@/format'
import { hasText, t } from '@/texts'
import type { DiaryEntry } from './backend'
import { categoryLabel } from './categories'

const drawn = new Set([
  'CROP_SALE',
  'FERTIGATION',
  'HARVEST',
  'IRRIGATION',
  'MACHINE_PURCHASE',
  'MULCHING',
  'NEW_ACTIVITY',
  'PLOUGHING',
  'PRUNING',
  'SCOUTING',
  'SOWING',
  'SPRAY',
  'WEEDING',
  'agentFee',
  'transportationCharges',
])

export const pictureNamed = (name: string) => `/v2/activityImages/activity_v2_${name}.png`

/** The picture of a kind of entry, if it has one. */
export const pictureOf = (type?: string) => (type && drawn.has(type) ? pictureNamed(type) : undefined)

export function typeName(type?: string): string {
  if (!type) return ''
  const key = `kirvo_farms_activity_${type.toLowerCase()}_label`
  return hasText(key) ? t(key) : type
}

/** Income of a kind that has no category of its own goes by the kind. */
export function categoryName(category: string): string {
  const key = categoryLabel(category)
  return hasText(key) ? t(key) : typeName(category)
}

/** A fee leads to its sale. The page draws its outline by the type while the entry is on its way. */
export function pathToEntry({ _id, parentActivityId, type }: DiaryEntry, plotId: string): string {
  const query = new URLSearchParams({ from: plotId, ...(type && { loaderName: type }) })
  return pathTo`/kirvo-farms/activity-details/${parentActivityId ?? _id}?${query}`
}

/** A fee has no id of its own. */
export const entryKey = ({ _id, parentActivityId, type }: DiaryEntry) => [parentActivityId ?? _id, type].join(' ')
