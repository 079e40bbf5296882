/*
 * Picks the prompts, feature alerts and announcements meant for the signed-in user, and records
 * what the user has seen or followed. Home page cards are matched against the customer, the
 * reading language and the crops grown, then joined with the live alerts. Views of alerts are kept
 * on the alert itself, those of announcements as separate rows.
 */
import { randomUUID } from 'node:crypto'
import type { User } from '../../../src/backend/records'
import type { EngagementMethods, PromptData } from '../../../src/features/common/engagement/backend'
import {
  announcements,
  announcementsFor,
  announcementViews,
  articles,
  cropsGrownBy,
  customers,
  featureAlerts,
  homePagePrompts,
  isAnnouncedTo,
  liveAlertsFor,
  mayOpen,
  readingLanguage,
  users,
} from '../../world'
import type { Handlers } from '../handlers'
import type { Caller } from '../../protocol/caller'

/**
 * A missing announcement and one not meant for the user fail alike. Each accepted call adds a row,
 * so repeated views are all kept.
 */
function note(caller: Caller, announcementId: string, seen: unknown) {
  const user = caller.signedIn()
  const announcement = announcements.get(announcementId)
  if (!announcement || !isAnnouncedTo(user, announcement)) caller.fail(404, 'Not found')
  announcementViews.insert({ _id: randomUUID(), user: user._id, announcementId, seen })
}

/**
 * A missing list holds nothing, so a card without, say, languages is shown to nobody.
 */
const holds = (list: string[] | undefined, value: string) => !!list?.includes(value)

/** Whom staff mean with a card about an article. */
function isFor(user: User, data: Partial<PromptData>) {
  const { type = '', category = '' } = customers.get(user.customer) ?? {}
  const { customerTypes, customerCategories, languages, crops, expiryDate } = data
  // All conditions must hold. A card without an expiry date doesn't expire, and ALL_CROPS skips
  // the comparison with the crops grown.
  return (
    holds(customerTypes, type) &&
    holds(customerCategories, category) &&
    holds(languages, readingLanguage(user)) &&
    (!expiryDate || expiryDate > new Date()) &&
    (data.cropMode === 'ALL_CROPS' || cropsGrownBy(user).some((crop) => holds(crops, crop)))
  )
}

export const engagement: Handlers<EngagementMethods> = {
  getActiveHomePagePromptsForCustomer() {
    const user = this.signedIn()
    const features = liveAlertsFor(user).map(({ _id, visitedBy, promptData: { bannerImage } }) => ({
      _id,
      promptType: 'FLD_PROMPT' as const,
      isNotVisitedByUser: !visitedBy.includes(user._id),
      promptData: { bannerImage },
    }))
    // A card that names no customer takes the user's own by default, and so passes the customer
    // check for everyone.
    const cards = homePagePrompts.find(
      ({ customer = user.customer, promptData = {}, ...card }) =>
        customer === user.customer &&
        isFor(user, promptData) &&
        'articleId' in card &&
        mayOpen(user, articles.get(card.articleId)),
    )
    return [...cards, ...features]
  },

  getActiveFLDPromptsForCustomer(visited) {
    const user = this.signedIn()
    return liveAlertsFor(user).map(({ _id, visitedBy, promptData: { bannerImage, bannerTitle, images } }) => {
      // Adds the user only once, however often the prompts are opened; without the visited flag
      // this is a plain read.
      if (visited && !visitedBy.includes(user._id)) featureAlerts.update(_id, { visitedBy: [...visitedBy, user._id] })
      return { _id, promptData: { bannerImage, bannerTitle, images } }
    })
  },

  getActiveAnnouncementsForCustomer() {
    return announcementsFor(this.signedIn())
  },

  markTutorialSeenForUser() {
    const { _id, profile } = this.signedIn()
    // The old profile is spread in first, so that its other fields survive the change.
    users.update(_id, { profile: { ...profile, watchedAnnouncementTutorial: true } })
  },

  trackAnnouncementAnalytics({ announcementId, ...seen }) {
    note(this, announcementId, seen)
  },

  trackAnnouncementCtaClick({ announcementId, date }) {
    note(this, announcementId, { followed: date })
  },
}
