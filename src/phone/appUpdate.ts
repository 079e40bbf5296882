/*
 * Offers a newer version in the way its age calls for. offerUpdate fetches the limits, then asks
 * the store; a failed fetch ends in a toast. iOS only gets the link for the notice, while
 * elsewhere urgency picks between the two kinds of update.
 */
import { call, settings } from '@/backend'
import { mayInterrupt, showError, updateUrl } from '@/notices'
import type { UpdateConfig } from './backend'
import { platform } from './platform'

/** Whether a version that has been out for so many days is asked for, asked for firmly, or not yet. */
export function urgency(config: UpdateConfig | undefined, daysOut: number): 'none' | 'flexible' | 'immediate' {
  // The defaults 1 and 4 stand in only for a config that is missing as a whole: day 0 gives none,
  // days 1 to 3 flexible, from day 4 immediate. In a given config, a missing limit counts as 0.
  const { type, flexibleUpdateStalenessDays, immediateUpdateStalenessDays } = {
    type: 'MIXED',
    ...(config ?? { flexibleUpdateStalenessDays: 1, immediateUpdateStalenessDays: 4 }),
  }
  if (type !== 'FLEXIBLE' && daysOut >= (immediateUpdateStalenessDays ?? 0)) return 'immediate'
  if (type !== 'IMMEDIATE' && daysOut >= (flexibleUpdateStalenessDays ?? 0)) return 'flexible'
  return 'none'
}

/** The store's own update on Android; elsewhere a notice that leads to the store. */
export async function offerUpdate() {
  const { AppUpdate, AppUpdateAvailability, FlexibleUpdateInstallStatus } =
    await import('@capawesome/capacitor-app-update')
  let config: UpdateConfig | undefined
  try {
    config = await call('getInAppUpdateConfig')
  } catch (error) {
    return showError(error)
  }
  const info = await AppUpdate.getAppUpdateInfo()
  if (info.updateAvailability !== AppUpdateAvailability.UPDATE_AVAILABLE) return

  if (platform === 'ios') {
    updateUrl.value = settings.kirvoAppAppStoreLink ?? ''
    return
  }
  const wanted = urgency(config, info.clientVersionStalenessDays ?? 0)
  // An immediate update that the store does not allow falls through to the flexible one.
  if (wanted === 'immediate' && info.immediateUpdateAllowed) {
    await mayInterrupt()
    await AppUpdate.performImmediateUpdate()
  } else if (wanted !== 'none' && info.flexibleUpdateAllowed) {
    // Listens before the update starts, so that the end of the download can't be missed.
    await AppUpdate.addListener('onFlexibleUpdateStateChange', ({ installStatus }) => {
      if (installStatus === FlexibleUpdateInstallStatus.DOWNLOADED)
        void mayInterrupt().then(() => AppUpdate.completeFlexibleUpdate())
    })
    await AppUpdate.startFlexibleUpdate()
  }
}
