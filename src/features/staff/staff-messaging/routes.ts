import type { Right } from '@/backend'
import type { AreaRoute } from '@/features/routes'
import { ALERTS, ANNOUNCEMENTS, NOTIFICATIONS, TOOLTIPS } from './addresses'

/** Some of these rights are needed; without them one is told so and sent elsewhere. */
type Gate = [rights: Right[], elsewhere: string, words?: string]

const gates =
  (...all: Gate[]) =>
  async () => {
    const [{ hasAccess }, { createToast }] = await Promise.all([import('@/session'), import('@/notices')])
    const closed = all.filter(([rights]) => !rights.some(hasAccess))
    for (const [, , words] of closed) createToast('error', words, 'error')
    return closed.at(-1)?.[1]
  }

const HOME = '/information-management'

/** May do everything here. */
const as = '9000000032'

const composer = {
  back: NOTIFICATIONS,
  noBottomBar: true,
  load: () => import('./notifications/composer/ComposerPage.vue'),
  needs: ['UPDATE_PUSH_NOTIFICATIONS_IM'],
  otherwise: HOME,
  props: true,
  rebuildOn: ['id'],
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
    sample: { as },
  },
  {
    path: `${NOTIFICATIONS}/notification-analytics/:notificationId`,
    name: 'notification-analytics',
    page: 'NotificationAnalytics',
    title: 'Notification Analytics',
    back: NOTIFICATIONS,
    load: () => import('./notifications/analytics/AnalyticsPage.vue'),
    props: true,
    rebuildOn: ['notificationId'],
    needs: ['VIEW_PUSH_NOTIFICATIONS_IM'],
    otherwise: HOME,
    sample: { at: `${NOTIFICATIONS}/notification-analytics/notification-languages`, as },
  },
  {
    ...composer,
    path: `${NOTIFICATIONS}/modify-notification`,
    name: 'modify-notification',
    page: 'CreateNotification',
    title: 'Create Push Notification',
    sample: { as },
  },
  {
    ...composer,
    path: `${NOTIFICATIONS}/edit-notification/:id`,
    name: 'edit-notification',
    page: 'EditNotification',
    title: 'Edit Push Notification',
    sample: { at: `${NOTIFICATIONS}/edit-notification/notification-draft`, as },
  },
  {
    ...composer,
    path: `${NOTIFICATIONS}/duplicate-notification/:id`,
    name: 'duplicate-notification',
    page: 'DuplicateNotification',
    title: 'Edit Push Notification',
    sample: { at: `${NOTIFICATIONS}/duplicate-notification/notification-languages`, as },
  },
]

const NO_ACCESS = "You don't have access to this feature!"

const announcementEditor = {
  back: ANNOUNCEMENTS,
  noBottomBar: true,
  load: () => import('./announcements/editor/EditorPage.vue'),
  // Who may not see the list either is sent on from there.
  enter: gates([['UPDATE_FEATURE_ALERT_IM'], ANNOUNCEMENTS, NO_ACCESS]),
  props: true,
  rebuildOn: ['id'],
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
    sample: { as },
  },
  {
    ...announcementEditor,
    path: `${ANNOUNCEMENTS}/create`,
    name: 'create-in-app-announcement',
    page: 'CreateAnnouncement',
    title: 'Create Announcement',
    sample: { as },
  },
  {
    ...announcementEditor,
    path: `${ANNOUNCEMENTS}/modify/:id`,
    name: 'modify-in-app-announcement',
    page: 'ModifyAnnouncement',
    title: 'Modify Announcement',
    sample: { at: `${ANNOUNCEMENTS}/modify/news-mildew`, as },
  },
  {
    ...announcementEditor,
    path: `${ANNOUNCEMENTS}/clone/:id`,
    name: 'clone-in-app-announcement',
    page: 'CloneAnnouncement',
    title: 'Clone Announcement',
    sample: { at: `${ANNOUNCEMENTS}/clone/announcement-over-1`, as },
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
    sample: { as },
  },
  {
    path: `${ALERTS}/modify/:alertId`,
    name: 'modify-feature-launch-discovery-alerts',
    page: 'FeatureLaunchDiscoveryAlertsModify',
    back: ALERTS,
    noBottomBar: true,
    load: () => import('./feature-launch/EditorPage.vue'),
    props: true,
    rebuildOn: ['alertId'],
    enter: gates(
      [['ADD_INFORMATION_MANAGEMENT'], ALERTS, "You don't have the required access!"],
      [['UPDATE_FEATURE_ALERT_IM'], '/dashboard', NO_FEATURE],
    ),
    sample: { at: `${ALERTS}/modify/alert-satellite`, as },
  },
]

const tooltipEditor = {
  load: () => import('./tooltips/EditorPage.vue'),
  title: 'Add Tooltip details',
  back: TOOLTIPS,
  noBottomBar: true,
  props: true,
  rebuildOn: ['id'],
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
    load: () => import('./tooltips/TooltipsPage.vue'),
    enter: gates([['VIEW_TOOLTIP_DETAILS_IM', 'MANAGE_TOOLTIP_LOCALIZATION_IM'], HOME]),
    sample: { as },
  },
  {
    ...tooltipEditor,
    path: `${TOOLTIPS}/add-tooltip/:id`,
    name: 'add-tooltip',
    page: 'AddTooltip',
    sample: { at: `${TOOLTIPS}/add-tooltip/help-8`, as },
  },
  {
    ...tooltipEditor,
    path: `${TOOLTIPS}/edit-tooltip/:id`,
    name: 'edit-tooltip',
    page: 'EditTooltip',
    sample: { at: `${TOOLTIPS}/edit-tooltip/help-10`, as },
  },
]

export default [...notifications, ...announcements, ...featureLaunch, ...tooltips]
