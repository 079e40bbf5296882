/*
 * Computes the tabs of the bottom bar from a fixed table, in the table's order. Each row decides
 * by a function whether it is shown and where it leads, so every call reflects the session at that
 * moment. Rows that pass are turned into plain tabs, and those whose address the app doesn't know
 * are dropped last.
 */
import { customer, entitlementsKnown, hasAccess, hasEntitlement, isKnown } from '@/session'

export interface Tab {
  /** Name of the routes that light the tab. */
  name: string
  url: string
  label: string
  image: string
  activeImage: string
  /** Carries the mark of unseen alerts. */
  unread?: boolean
}

/** Trends are offered until it is known that the customer doesn't have them. */
const trendsUrl = () => (entitlementsKnown() && !hasEntitlement('ENABLE_ANALYTICS') ? '/upgrade' : '/analytics')

/**
 * All three conditions must hold; while no customer is loaded the category is `undefined`, so the
 * tab stays hidden.
 */
const sellsFresh = () =>
  customer.value?.category === 'RETAIL_CUSTOMER' &&
  hasEntitlement('ENABLE_KIRVO_FRESH') &&
  hasAccess('VIEW_KIRVO_FRESH')

const always = () => true
const folder = '/bottom-nav-icons-new/'

// prettier-ignore
const tabs = [
  { name: 'dashboard',     url: () => '/dashboard',     label: 'bottom_nav_label_dashboard',     images: ['plots', 'plots-active'],                             shown: always },
  { name: 'analytics',     url: trendsUrl,              label: 'bottom_nav_label_analytics',     images: ['trends', 'trends-active'],                           shown: always },
  { name: 'kirvo-fresh',   url: () => '/kirvo-fresh',   label: 'bottom_nav_label_kirvo_fresh',   images: ['Kirvo-Fresh', 'Kirvo-Fresh-Activated'],              shown: sellsFresh },
  { name: 'notifications', url: () => '/notifications', label: 'bottom_nav_label_notifications', images: ['alerts', 'alerts-active'],                           shown: always, unread: true },
  { name: 'help-section',  url: () => '/help-section',  label: 'bottom_nav_label_articles',      images: ['bottom-nav-articles', 'bottom-nav-articles-active'], shown: () => hasEntitlement('ENABLE_HELP_SECTION') },
]

/**
 * `isKnown` has to come after the mapping, since it must judge the address actually used: the
 * trends tab may lead to `/upgrade` instead of `/analytics`.
 */
export const bottomTabs = (): Tab[] =>
  tabs
    .filter((tab) => tab.shown())
    .map(({ name, url, label, images, unread }) => {
      // The table holds bare file names: `plots` becomes `/bottom-nav-icons-new/plots.svg`. The
      // cast is needed because `map` forgets that there are exactly two.
      const [image, activeImage] = images.map((file) => `${folder}${file}.svg`) as [string, string]
      return { name, url: url(), label, image, activeImage, unread }
    })
    .filter((tab) => isKnown(tab.url))
