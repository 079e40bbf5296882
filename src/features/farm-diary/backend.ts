/*
 * Merges the diary's backend method into the shared RemoteMethods interface, as types only.
 */
import type { StoredActivity } from '@/backend/records'

export interface FarmDiaryMethods {
  getActivityById(id: string, isFarmLevel?: true): StoredActivity | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends FarmDiaryMethods {}
}
