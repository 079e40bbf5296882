import type { InjectionKey } from 'vue'

export interface TabEntry {
  readonly name: string
  readonly identifier?: string
  /** Fragment of the address that stands for this tab, with its "#". */
  readonly anchor: string
  /** Another fragment that opens it, too. */
  readonly also?: string
  readonly uid: string
  active: boolean
}

export interface TabList {
  add(tab: TabEntry): void
  remove(tab: TabEntry): void
}

export const tabList: InjectionKey<TabList> = Symbol('tabs')

export const anchorOf = (name: string) => `#${name.toLowerCase().replaceAll(' ', '-')}`
