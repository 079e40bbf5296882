import type { CustomerFile, CustomerFilters } from '../targeting/backend'

/** What a notification says in some languages. */
export interface NotificationContent {
  id: string
  languages: string[]
  title: string
  description: string
  link: string
  /** Address of a picture, or nothing. */
  banner: string
}

export interface NotificationRecord {
  title?: string
  notification: NotificationContent[]
  customerFilters?: CustomerFilters
  /** Ids of customers, from the list that `fileDetails` describes. */
  targetCustomers?: string[]
  fileDetails?: CustomerFile
  isNotificationScheduled?: boolean
  notificationScheduleTime?: Date
  saveAsDraft?: true
}

export interface ListedNotification extends NotificationRecord {
  _id: string
  createdOn?: Date
  updatedOn?: Date
  /** "ACTIVE", "SCHEDULED", "FAILED" … */
  status?: string
  /** A sent one that has been opened counts as opened only. */
  metrics?: { notificationStatusSent?: number; notificationStatusOpen?: number }
}

export interface NotificationMetrics {
  /** Language code. */
  _id: string
  statusSent: number
  statusOpen: number
}

export interface NotificationMethods {
  publishNotificationContent(notification: NotificationRecord): void
  editNotificationComposer(id: string, notification: NotificationRecord): void
  getNotificationComposerDetails(id: string): NotificationRecord | undefined
  getTotalNumberOfNotification(): number
  getAllNotificationComposerDetails(page: number, size: number, search: string): ListedNotification[]
  deleteNotification(id: string): void
  getNotificationMetricsDetails(id: string): NotificationMetrics[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends NotificationMethods {}
}
