/** Who did what to what. Old entries lack one thing or another. */
export interface AuditLogRecord {
  _id: unknown
  createdOn?: Date
  auditData?: {
    actor?: { id?: string; name?: string; profileImage?: string }
    action?: {
      /** Words that end text keys. */
      verb?: string
      type?: string
      with?: { name?: string }
      perfomed?: {
        preverb?: string
        verb?: string
        /** With an id there are details; `inAudit` says that the values belong into the sentence. */
        changeVector?: { id?: string; inAudit?: boolean; oldValue?: unknown; newValue?: unknown }
      }
    }
    /** Several devices can change at once. */
    object?: { id?: string | string[]; name?: string; verb?: string; parent?: { name?: string } }
  }
}

export interface AuditMethods {
  /** Newest first; pages count from 0. */
  getAuditForCustomer(page: number, size: number, withInternal: boolean): AuditLogRecord[]
  getTotalCountOfAuditForCustomer(withInternal: boolean): number
}

declare module '@/backend/call' {
  interface RemoteMethods extends AuditMethods {}
}
