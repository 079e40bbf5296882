/*
 * Gathers the staff messaging routes into one list and guards the alert pages by rights. `needs`
 * turns gates into a route's `enter`, which gives back where to send the user, or undefined to let
 * them in.
 */
import type { Right } from '@/backend'
import type { AreaRoute } from '../routes'

/** Some of these rights are needed; without them one is told so and sent elsewhere. */
type Gate = [rights: Right[], elsewhere: string, words?: string]

const needs =
  (...gates: Gate[]) =>
  async () => {
    // Loaded only on entering a page, so that reading the routes doesn't pull in the session.
    const [{ hasAccess }, { createToast }] = await Promise.all([import('@/session'), import('@/notices')])
    // One right opens a gate, but every gate has to be open.
    const closed = gates.filter(([rights]) => !rights.some(hasAccess))
    for (const [, , words] of closed) createToast('error', words, 'error')
    // The last closed gate decides. Who lacks both rights for the editor sees two messages and
    // lands on `/dashboard`; who lacks only the first goes back to the list.
    return closed.at(-1)?.[1]
  }

/** May do everything here. */
const as = '9000000032'

const notifications: AreaRoute[] = []

const announcements: AreaRoute[] = []

/**
 * `feature-launch/addresses.ts` holds the same path for its links, so the two must change
 * together.
 */
const ALERTS = '/information-management/feature-launch-discovery-alerts'
const NO_FEATURE = "You don't have access to the feature"

const featureLaunch: AreaRoute[] = [
  {
    path: ALERTS,
    name: 'feature-launch-discovery-alerts',
    page: 'FeatureLaunchDiscoveryAlertsList',
    title: 'In App Alerts',
    back: '/information-management',
    load: () => import('./feature-launch/AlertsPage.vue'),
    enter: needs([['VIEW_FEATURE_ALERT_IM'], '/dashboard', NO_FEATURE]),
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
    enter: needs(
      [['ADD_INFORMATION_MANAGEMENT'], ALERTS, "You don't have the required access!"],
      [['UPDATE_FEATURE_ALERT_IM'], '/dashboard', NO_FEATURE],
    ),
    sample: { at: `${ALERTS}/modify/alert-satellite`, as },
  },
]

const tooltips: AreaRoute[] = []

export default [...notifications, ...announcements, ...featureLaunch, ...tooltips]
