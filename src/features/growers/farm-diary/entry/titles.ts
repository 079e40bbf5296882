/*
 * Turns an activity type into the text key of its form's title: types with an irregular key are
 * looked up, the others use their lowercased name.
 */
import type { ActivityType } from '@/backend'

const irregular: Partial<Record<ActivityType, string>> = {
  TRANSPLANTATION: 'kirvo_farms_activity_transplantation_label',
  HARVEST: 'create_activity_navbar_title_harvesting',
  SEED_PURCHASE: 'kirvo_farms_activity_seed_purchase_label',
  NURSERY_PURCHASE: 'kirvo_farms_activity_nursery_purchase_label',
}

/** Text key of the title of a type's form. */
export const titleOf = (type: ActivityType) => irregular[type] ?? `create_activity_navbar_title_${type.toLowerCase()}`
