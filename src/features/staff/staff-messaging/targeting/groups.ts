import type { TargetingKind } from './kinds'
import type { Group } from './options'

/** A group of traits: its question, and, where it is long enough for a list of its own, what one chooses there. */
export interface GroupRow {
  group: Group
  title: string
  /** Of its switch. */
  name: string
  list?: { placeholder: string; search: string }
}

const list = (what: string) => ({ placeholder: `Select ${what}`, search: `Search ${what}` })

// prettier-ignore
export const groupsOf = ({ influencerTitle }: TargetingKind): GroupRow[] => [
  { group: 'type', title: 'Select Customer Type ?', name: 'Type' },
  { group: 'category', title: 'Select Customer Category ?', name: 'Category' },
  { group: 'influencer', title: influencerTitle, name: 'influencer' },
  { group: 'subscription', title: 'Select Customers Based Subscription ?', name: 'Subscription' },
  { group: 'deviceStatus', title: 'Select Customer Based on Device Status', name: 'DeviceStatus' },
  { group: 'deviceType', title: 'Select Customer Based on Device ?', name: 'DeviceType', list: list('Device Type') },
  { group: 'states', title: 'Select Customer Based on State ?', name: 'StateFilter', list: list('State') },
  { group: 'crops', title: 'Select Crop ?', name: 'CropFilter', list: list('Crop') },
  { group: 'entitlements', title: 'Select Entitlement ?', name: 'EntitlementFilter', list: list('Entitlement') },
]
