/*
 * Gives each route of staff messaging an account to open it with and, where the path has a
 * parameter, an address with a real id in its place. The keys repeat the paths of the routes
 * letter for letter, `:id` included, so a path changed there has to change here.
 */
import type { Samples } from '@/features/routes'
import { ALERTS, ANNOUNCEMENTS, NOTIFICATIONS, TOOLTIPS } from './addresses'

/** May do everything here. */
const as = '9000000032'

/**
 * For example, the alert route ending in `/modify/:alertId` is opened at
 * `/modify/alert-satellite`. Paths without a parameter need no `at`.
 */
export default {
  [NOTIFICATIONS]: { as },
  [`${NOTIFICATIONS}/notification-analytics/:notificationId`]: {
    at: `${NOTIFICATIONS}/notification-analytics/notification-languages`,
    as,
  },
  [`${NOTIFICATIONS}/modify-notification`]: { as },
  [`${NOTIFICATIONS}/edit-notification/:id`]: { at: `${NOTIFICATIONS}/edit-notification/notification-draft`, as },
  [`${NOTIFICATIONS}/duplicate-notification/:id`]: {
    at: `${NOTIFICATIONS}/duplicate-notification/notification-languages`,
    as,
  },
  [ANNOUNCEMENTS]: { as },
  [`${ANNOUNCEMENTS}/create`]: { as },
  [`${ANNOUNCEMENTS}/modify/:id`]: { at: `${ANNOUNCEMENTS}/modify/news-mildew`, as },
  [`${ANNOUNCEMENTS}/clone/:id`]: { at: `${ANNOUNCEMENTS}/clone/announcement-over-1`, as },
  [ALERTS]: { as },
  [`${ALERTS}/modify/:alertId`]: { at: `${ALERTS}/modify/alert-satellite`, as },
  [TOOLTIPS]: { as },
  [`${TOOLTIPS}/add-tooltip/:id`]: { at: `${TOOLTIPS}/add-tooltip/help-8`, as },
  [`${TOOLTIPS}/edit-tooltip/:id`]: { at: `${TOOLTIPS}/edit-tooltip/help-10`, as },
} satisfies Samples
