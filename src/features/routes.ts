import type { Component } from 'vue'

/** A page's address. Each area lists its own in `routes.ts` as the default export. */
export interface AreaRoute {
  path: string
  /** Names repeat: the bottom bar and a few checks go by them. */
  name?: string
  /** Routes with the same page share one instance of it. */
  page: string
  load: () => Promise<{ default: Component }>
  /** Everything but the public pages needs a signed-in user. */
  group?: 'public' | 'info-management' | 'nutrient-management'
  /** Runs after the group's gates; a path sends the user there instead. */
  enter?: (params: Record<string, string>) => string | undefined | Promise<string | undefined>
  /** Hands the parameters of the address to the page as properties. */
  props?: boolean
  /** Parameters whose change builds the page anew; the others only update it. */
  rebuildOn?: string[]
}
