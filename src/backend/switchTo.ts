import { LIMITS, within } from '@/limits'

let before: Promise<unknown> = Promise.resolve()

/**
 * For a method that only turns a setting round: another phone may have done so already. One switch after the other, or
 * a quick second tap would read what the first is about to change.
 */
export function switchTo(wanted: boolean, isOn: () => Promise<boolean>, turnRound: () => Promise<unknown>) {
  const switched = before.then(async () => {
    if ((await isOn()) !== wanted) await turnRound()
  })
  // One that stays without an answer holds nobody up for long.
  before = within(LIMITS.told, switched).catch(() => {})
  return switched
}
