import type { CustomerFile, CustomerFilters } from '../targeting/backend'

/** What an announcement shows and says in some languages. */
export interface StoryBlock {
  id: string
  languages: readonly string[]
  /** Addresses of the picture on the home page, and of the picture or the video that fills the screen. */
  banner: string
  story: string
  /** "image" or "video", of the story. */
  type: string
  description: string
  /** Empty when the story leads nowhere. */
  cta: { title?: string; url?: string }
  /** Seconds that a picture is shown. */
  imageDuration: number
}

interface Announced {
  title: string
  /** Its first and its last moment. */
  startDate: Date
  endDate: Date
  /** "FIRST" to "TENTH". */
  priority: string
  story: StoryBlock[]
  customerFilters?: CustomerFilters
}

/** As it is sent: for customers with chosen traits, or for those of a list. */
export interface AnnouncementRecord extends Announced {
  csvCustomerIds?: string[]
  customerCSVFileDetails?: CustomerFile
}

/** As it comes back. */
export interface StoredAnnouncement extends Announced {
  targetCustomers?: { list: string[]; fileDetails?: CustomerFile }
}

export interface ListedAnnouncement {
  _id: string
  title: string
  startDate?: Date
  endDate?: Date
  story?: StoryBlock[]
}

/** Both ends, or none. */
export interface PeriodFilter {
  startDate: Date | null
  endDate: Date | null
}

export interface AnnouncementsQuery {
  filterDateRange: PeriodFilter
  /** Without it, those that are live or still to come. */
  type?: 'COMPLETED'
  dateTime: Date
}

export interface AnnouncementMethods {
  getAnnouncements(query: AnnouncementsQuery & { pageOffset: number }): ListedAnnouncement[]
  getAnnouncementsCount(query: AnnouncementsQuery): number
  getAnnouncementDetails(id: string): StoredAnnouncement | undefined
  /** Those that are live at some time of the period, but for the one with this id. */
  checkDateRange(start: Date, end: Date, id: string | null): ListedAnnouncement[]
  createAnnouncement(announcement: AnnouncementRecord): string
  modifyAnnouncement(announcement: AnnouncementRecord, id: string): string
  modifyAnnouncementPriority(id: string, priority: string): string
  endActiveAnnouncement(id: string): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends AnnouncementMethods {}
}
