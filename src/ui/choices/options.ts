export interface SearchOption<Value = string | number> {
  /** Shown as it is, without translation. */
  label: string
  value: Value
  badgeImage?: string
  /** In place of `badgeImage` while the option is the chosen one. */
  badgeImageActive?: string
  badgeText?: string
}

export interface TickOption {
  /** Text key or plain words. */
  label: string
  value: string | number
  /** Its box can be neither ticked nor unticked. */
  disabledOption?: boolean
}

export const searchText = (typed: string) => typed.trim().toLowerCase()

export function optionsMatching<Option extends { label: string }>(
  options: readonly Option[],
  typed: string,
  shown = (label: string) => label,
) {
  const text = searchText(typed)
  return text ? options.filter(({ label }) => shown(label).toLowerCase().includes(text)) : options
}

/** NEW DELHI and new delhi both give New Delhi. */
export const titleCase = (text: string) =>
  text
    .split(' ')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase())
    .join(' ')

/** What is ticked, after a tap on the box of one value. */
export const toggled = <T>(ticked: readonly T[], value: T, isOn: boolean) =>
  isOn ? [...new Set([...ticked, value])] : ticked.filter((other) => other !== value)
