/*
 * Lists the pages of notifications, announcements, alerts and tooltips, with what each needs to be
 * opened. Rights are stated in one of two ways: as data in `needs` and `otherwise`, or as an
 * `enter` function from `gates`, which checks them itself. Routes that share an editor spread a
 * common object first and add their own path and names. Pages are imported only when `load` is
 * called.
 */
import type { Right } from '@/backend'
import type { AreaRoute } from '@/features/routes'
import { ALERTS, ANNOUNCEMENTS, NOTIFICATIONS, TOOLTIPS } from './addresses'

/** Some of these rights are needed; without them one is told so and sent elsewhere. */
type Gate = [rights: Right[], elsewhere: string, words?: string]

/**
 * Makes an `enter` function that resolves to the address to go to instead, or to undefined when
 * nothing stands in the way. One right of a gate is enough to open it, but all gates have to be
 * open.
 */
const gates =
  (...all: Gate[]) =>
  async () => {
    // Fetched on entering, side by side, so this table does not import them itself.
    const [{ hasAccess }, { createToast }] = await Promise.all([import('@/session'), import('@/notices')])
    // A gate with an empty list of rights would be closed to everyone, as `some` finds nothing
    // there.
    const closed = all.filter(([rights]) => !rights.some(hasAccess))
    // Two closed gates make two toasts, in the order in which the gates are given.
    for (const [, , words] of closed) createToast('error', words, 'error')
    // The last closed gate decides where one goes, so the order of gates matters.
    return closed.at(-1)?.[1]
  }

const HOME = '/information-management'

/**
 * Creating, editing and duplicating load the same component; the routes differ in path, name and
 * `page`.
 */
const composer = {
  back: NOTIFICATIONS,
  noBottomBar: true,
  load: () => import('./notifications/composer/ComposerPage.vue'),
  needs: ['UPDATE_PUSH_NOTIFICATIONS_IM'],
  otherwise: HOME,
} satisfies Partial<AreaRoute>

const notifications: AreaRoute[] = [
  {
    path: NOTIFICATIONS,
    name: 'manage-push-notifications',
    page: 'ManageNotifications',
    title: 'Manage Notification',
    back: HOME,
    load: () => import('./notifications/list/NotificationsPage.vue'),
    needs: ['VIEW_PUSH_NOTIFICATIONS_IM'],
    otherwise: HOME,
  },
  {
    path: `${NOTIFICATIONS}/notification-analytics/:notificationId`,
    name: 'notification-analytics',
    page: 'NotificationAnalytics',
    title: 'Notification Analytics',
    back: NOTIFICATIONS,
    load: () => import('./notifications/analytics/AnalyticsPage.vue'),
    needs: ['VIEW_PUSH_NOTIFICATIONS_IM'],
    otherwise: HOME,
  },
  {
    ...composer,
    path: `${NOTIFICATIONS}/modify-notification`,
    name: 'modify-notification',
    page: 'CreateNotification',
    title: 'Create Push Notification',
  },
  {
    ...composer,
    path: `${NOTIFICATIONS}/edit-notification/:id`,
    name: 'edit-notification',
    page: 'EditNotification',
    title: 'Edit Push Notification',
  },
  {
    ...composer,
    path: `${NOTIFICATIONS}/duplicate-notification/:id`,
    name: 'duplicate-notification',
    page: 'DuplicateNotification',
    title: 'Edit Push Notification',
  },
]

const NO_ACCESS = "You don't have access to this feature!"

/**
 * `gates` runs once here, so the three editor routes share one `enter` function. It keeps nothing
 * between calls, and rights are looked up anew on each entry.
 */
const announcementEditor = {
  back: ANNOUNCEMENTS,
  noBottomBar: true,
  load: () => import('./announcements/editor/EditorPage.vue'),
  // Who may not see the list either is sent on from there.
  enter: gates([['UPDATE_FEATURE_ALERT_IM'], ANNOUNCEMENTS, NO_ACCESS]),
} satisfies Partial<AreaRoute>

const announcements: AreaRoute[] = [
  {
    path: ANNOUNCEMENTS,
    name: 'in-app-announcement-list',
    page: 'AnnouncementList',
    title: 'Manage in App Announcements',
    back: HOME,
    load: () => import('./announcements/list/AnnouncementsPage.vue'),
    enter: gates([['VIEW_FEATURE_ALERT_IM'], HOME, NO_ACCESS]),
  },
  {
    ...announcementEditor,
    path: `${ANNOUNCEMENTS}/create`,
    name: 'create-in-app-announcement',
    page: 'CreateAnnouncement',
    title: 'Create Announcement',
  },
  {
    ...announcementEditor,
    path: `${ANNOUNCEMENTS}/modify/:id`,
    name: 'modify-in-app-announcement',
    page: 'ModifyAnnouncement',
    title: 'Modify Announcement',
  },
  {
    ...announcementEditor,
    path: `${ANNOUNCEMENTS}/clone/:id`,
    name: 'clone-in-app-announcement',
    page: 'CloneAnnouncement',
    title: 'Clone Announcement',
  },
]

const NO_FEATURE = "You don't have access to the feature"

const featureLaunch: AreaRoute[] = [
  {
    path: ALERTS,
    name: 'feature-launch-discovery-alerts',
    page: 'FeatureLaunchDiscoveryAlertsList',
    title: 'In App Alerts',
    back: HOME,
    load: () => import('./feature-launch/AlertsPage.vue'),
    enter: gates([['VIEW_FEATURE_ALERT_IM'], '/dashboard', NO_FEATURE]),
  },
  {
    path: `${ALERTS}/modify/:alertId`,
    name: 'modify-feature-launch-discovery-alerts',
    page: 'FeatureLaunchDiscoveryAlertsModify',
    back: ALERTS,
    noBottomBar: true,
    // Both rights below are needed. Who lacks only the first goes back to the alerts; who lacks
    // the second, or both, goes to '/dashboard', because that gate stands last. Swapping them
    // would send someone without either right to the alerts.
    load: () => import('./feature-launch/EditorPage.vue'),
    enter: gates(
      [['ADD_INFORMATION_MANAGEMENT'], ALERTS, "You don't have the required access!"],
      [['UPDATE_FEATURE_ALERT_IM'], '/dashboard', NO_FEATURE],
    ),
  },
]

/**
 * Who may not edit is pointed to the list, not to `HOME`; the list has its own gate for those who
 * may not see it either.
 */
const tooltipEditor = {
  load: () => import('./tooltips/EditorPage.vue'),
  title: 'Add Tooltip details',
  back: TOOLTIPS,
  noBottomBar: true,
  needs: ['MANAGE_TOOLTIP_LOCALIZATION_IM'],
  otherwise: TOOLTIPS,
} satisfies Partial<AreaRoute>

const tooltips: AreaRoute[] = [
  {
    path: TOOLTIPS,
    name: 'manage-help-text-and-tooltips',
    page: 'ManageTooltips',
    title: 'Manage Help text & Tooltips',
    back: HOME,
    // Either right opens the list, so one who may edit tooltips does not need the right to view
    // them as well.
    load: () => import('./tooltips/TooltipsPage.vue'),
    enter: gates([['VIEW_TOOLTIP_DETAILS_IM', 'MANAGE_TOOLTIP_LOCALIZATION_IM'], HOME]),
  },
  {
    ...tooltipEditor,
    path: `${TOOLTIPS}/add-tooltip/:id`,
    name: 'add-tooltip',
    page: 'AddTooltip',
  },
  {
    ...tooltipEditor,
    path: `${TOOLTIPS}/edit-tooltip/:id`,
    name: 'edit-tooltip',
    page: 'EditTooltip',
  },
]

/**
 * An area has to be spread in here for its routes to be exported.
 */
export default [...notifications, ...announcements, ...featureLaunch, ...tooltips]
