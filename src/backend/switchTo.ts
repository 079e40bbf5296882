/** For a method that only turns a setting round: another phone may have done so already. */
export async function switchTo(wanted: boolean, isOn: () => Promise<boolean>, turnRound: () => Promise<unknown>) {
  if ((await isOn()) !== wanted) await turnRound()
}
