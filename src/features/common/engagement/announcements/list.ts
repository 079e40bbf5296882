import { sessionValue } from '@/session'
import type { Announcement } from '../backend'

/** What is announced to the customer, as the home page has last heard. */
export const inAppAnnouncements = sessionValue<Announcement[]>([])
