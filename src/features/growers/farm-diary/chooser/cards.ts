/*
 * Lists the cards for choosing what to record, each a type with the text key of its label; the
 * order of the array is the order meant for display. INVENTORY_PURCHASE is the one type here for
 * which `hasForm` in activityTypes.ts is false.
 */
import type { ActivityType } from '@/backend'

/**
 * The spelling is part of the key: 'weeding' gives 'activity_create_list_lable_weeding'.
 * Transplantation has a key outside this pattern.
 */
const label = (name: string) => `activity_create_list_lable_${name}`

/** What a grower can record, the frequent things first. */
export const cards: { type: ActivityType | 'INVENTORY_PURCHASE'; label: string }[] = [
  { type: 'IRRIGATION', label: label('irrigation') },
  { type: 'SPRAY', label: label('sprays') },
  { type: 'FERTIGATION', label: label('fertigation') },
  { type: 'WEEDING', label: label('weeding') },
  { type: 'SCOUTING', label: label('scouting') },
  { type: 'PLOUGHING', label: label('ploughing') },
  { type: 'PRUNING', label: label('pruning') },
  { type: 'INVENTORY_PURCHASE', label: label('inventory_purchase') },
  { type: 'SOWING', label: label('sowing') },
  { type: 'TRANSPLANTATION', label: 'kirvo_farms_activity_transplantation_label' },
  { type: 'MULCHING', label: label('mulching') },
  { type: 'HARVEST', label: label('harvesting') },
  { type: 'CROP_SALE', label: label('crop_sale') },
  { type: 'MACHINE_PURCHASE', label: label('machine_purchase') },
  { type: 'NEW_ACTIVITY', label: label('new_activity') },
]
