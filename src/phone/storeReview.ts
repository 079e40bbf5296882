/** Asks the phone's store for its rating dialog; resolves once it has taken the wish. Where it has none, it rejects. */
export async function requestReview(): Promise<void> {
  const { InAppReview } = await import('@capacitor-community/in-app-review')
  await InAppReview.requestReview()
}

/** Whether the app's page in the phone's store has opened. */
export async function openStorePage(): Promise<boolean> {
  try {
    const { AppUpdate } = await import('@capawesome/capacitor-app-update')
    await AppUpdate.openAppStore()
    return true
  } catch {
    return false
  }
}
