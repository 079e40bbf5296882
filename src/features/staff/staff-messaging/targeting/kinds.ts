import { call, needed, settings } from '@/backend'

/** In what the two composers differ where they say for whom something is. */
export interface TargetingKind {
  /** Takes the customer list. */
  endpoint: string
  /** Which of these customers exist. */
  existing: (ids: string[]) => Promise<string[]>
  /** A list to start from. */
  sample: () => string | undefined
  /** What a list with nothing but its heading is told. */
  headingAlone: 'MISSING_ROWS' | 'NO_CUSTOMER_IDS'
  /** Tells in a toast, too, why a check has failed. */
  saysFailure?: true
  influencerTitle: string
  /** Shows the switches in the preview, locked. */
  switchesInPreview?: true
  /** What the search in a long group says; without it, the group's name. */
  searchOwnWords?: true
}

export const notificationTargeting: TargetingKind = {
  endpoint: '/api/upload-csv-for-push-notifications',
  existing: (ids) => needed(call('getCustomerIds', ids)),
  sample: () => settings.sampleLists?.notifications,
  headingAlone: 'MISSING_ROWS',
  influencerTitle: 'Select influential, non influential customer ?',
}

export const announcementTargeting: TargetingKind = {
  endpoint: '/api/upload-csv-for-in-app-announcements',
  existing: (ids) => needed(call('getValidCustomerIdsForAnnouncementCSVValidation', ids)),
  sample: () => settings.sampleLists?.announcements,
  headingAlone: 'NO_CUSTOMER_IDS',
  saysFailure: true,
  influencerTitle: 'Select Influential, non Influential customer ?',
  switchesInPreview: true,
  searchOwnWords: true,
}
