/** What a row of tabs needs to know of each. */
export interface TabLabel {
  /** The part of the address that opens the tab. */
  param: string
  /** Text key or plain words. */
  name: string
  icon?: string
  isNew?: boolean
  /** Opened by its address alone. */
  hidden?: boolean
}
