import { randomUUID } from 'node:crypto'
import type { EngagementMethods } from '../../../src/features/engagement/backend'
import { announcements, announcementViews, homePagePrompts, users } from '../../world'
import type { Handlers } from '../handlers'
import type { Caller } from '../../protocol/caller'

function note(caller: Caller, announcementId: string, seen: unknown) {
  const { _id: user, customer } = caller.signedIn()
  if (announcements.get(announcementId)?.customer !== customer) caller.fail(404, 'Not found')
  announcementViews.insert({ _id: randomUUID(), user, announcementId, seen })
}

export const engagement: Handlers<EngagementMethods> = {
  getActiveHomePagePromptsForCustomer() {
    const { customer } = this.signedIn()
    return homePagePrompts.find((prompt) => prompt.customer === customer)
  },

  getActiveAnnouncementsForCustomer() {
    const { customer } = this.signedIn()
    return announcements.find((announcement) => announcement.customer === customer)
  },

  markTutorialSeenForUser() {
    const { _id, profile } = this.signedIn()
    users.update(_id, { profile: { ...profile, watchedAnnouncementTutorial: true } })
  },

  trackAnnouncementAnalytics({ announcementId, ...seen }) {
    note(this, announcementId, seen)
  },

  trackAnnouncementCtaClick({ announcementId, date }) {
    note(this, announcementId, { followed: date })
  },
}
