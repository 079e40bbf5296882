const FIELDS =
  'input:not([type=hidden], [type=file], :disabled), textarea:enabled, select:enabled, button[aria-haspopup=dialog]:enabled'

/** All that one can fill in and see there, in order. */
export const fieldsIn = (root: Element) =>
  [...root.querySelectorAll<HTMLElement>(FIELDS)].filter((field) => field.checkVisibility?.() ?? true)
