import type { ActivityRecord, StoredActivity } from '@/backend/records'

export interface FarmDiaryMethods {
  getActivityById(id: string, isFarmLevel?: true): StoredActivity | undefined
  /** Whatever is true means that it was stored. */
  createNewActivity(record: ActivityRecord): unknown
  /** The record replaces the stored one. */
  updateActivity(record: ActivityRecord, id: string): unknown
  /** Plots on which the user may record activities. */
  getPlotsAvailableForFarms(): { _id: string; name: string }[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends FarmDiaryMethods {}
}
