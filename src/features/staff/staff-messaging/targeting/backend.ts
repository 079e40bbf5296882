import type { StoredFile } from '@/backend'

/** Chosen values of each group, in the order in which they were chosen. */
export interface CustomerFilters {
  type: string[]
  category: string[]
  influencer: string[]
  subscription: string[]
  deviceStatus: string[]
  deviceType: string[]
  states: string[]
  crops: string[]
  entitlements: string[]
}

/** A stored list of customers. */
export type CustomerFile = StoredFile & { name: string; sizeBytes: number }

export interface TargetingMethods {
  /** Those of them that exist. */
  getCustomerIds(ids: string[]): string[]
  /** The same for announcements. */
  getValidCustomerIdsForAnnouncementCSVValidation(ids: string[]): string[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends TargetingMethods {}
}
