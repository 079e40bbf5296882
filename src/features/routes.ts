import type { Component } from 'vue'
import type { Right } from '@/backend'

/**
 * A page's address and all that surrounds it. Each area lists its own in `routes.ts` as the default export. These
 * files import nothing but types and addresses: the browser tests read them, too.
 *
 * Addresses in `staff/` come after the first page, its texts with the first page of their area, so that no grower waits
 * for them.
 */
export interface AreaRoute {
  path: string
  /** Names repeat: the bottom bar and a few checks go by them. */
  name?: string
  /** Routes with the same page share one instance of it. */
  page: string
  load: () => Promise<{ default: Component }>
  /** Everything but the public pages needs a signed-in user. */
  group?: 'public' | 'info-management' | 'nutrient-management'
  /** Somebody signed in has no business here and is sent on. */
  forSignedOut?: true
  /** Text key of the title, in the top bar and the browser's tab. A page that is called by a name sets it itself. */
  title?: string
  /** Where back leads when there is no history. A page that finds out later sets it itself. */
  back?: string
  /** The bars and the menu lead here, and name it: menu button and logo instead of back arrow and title. */
  topLevel?: true
  /** The page needs the whole height: no bottom bar. */
  noBottomBar?: true
  /** Who lacks one of these rights is sent on, to the dashboard if nothing else is said. */
  needs?: Right[]
  otherwise?: string
  /** Runs after these gates; a path sends the user there instead. */
  enter?: (params: Record<string, string>) => string | undefined | Promise<string | undefined>
  /** The page gets the parameters of its address as properties. A change of these only updates it; others build it anew. */
  keepOn?: string[]
  /** What the page shows is of today: it starts afresh with the day, and when the phone wakes after hours. */
  ofToday?: true
  /** Who comes back to the page is led by the page itself to where he was: its entries tell better than its height. */
  findsPlace?: true
  /** The page stands for no customer in particular: when another one is chosen, it stays as it is. All of `staff/` does. */
  ofAllCustomers?: true
  /** What is being written there stays when another customer is chosen. The page sends it only for its own (`useOwnCustomer`). */
  keepsEntries?: true
  /** The page tells about a customer of its own and names it: the one that is chosen isn't named beside. */
  namesCustomer?: true
}

/**
 * Where the browser tests find an area's pages in the demo, by their paths: if nothing is said, at the path itself, as the
 * grower who has everything. `alsoAs` are users who see another page there. They stand in `samples.ts` beside the routes.
 */
export type Samples = Record<string, { at?: string; as?: string | null; alsoAs?: string[] }>
