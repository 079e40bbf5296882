import { watch } from 'vue'
import { call, settings, signingOut, userId } from '@/backend'
import { go } from '@/session'
import { inAppOpen } from './inAppOpen'
import { platform } from './platform'

/** What a message carries beside its title and text. */
export interface MessageData {
  /** Id of a message that staff composed. */
  notificationComposerId?: string
  /** Id of any other message. */
  sessionId?: string
  deviceUuid?: string
  /** A web page, or an address of the app with its query. */
  pathToRedirect?: string
}

const unseen = () => {}

/** Tells the backend that a message was opened and goes where it leads. */
export async function openMessage(data: MessageData | undefined): Promise<void> {
  if (!data) return
  const { notificationComposerId, sessionId, deviceUuid, pathToRedirect } = data
  if (notificationComposerId) call('updateNotificationOpenStatus', notificationComposerId, deviceUuid).catch(unseen)
  else if (sessionId) call('updateNotificationOpenStatusForGeneralNotifications', sessionId, deviceUuid).catch(unseen)
  if (pathToRedirect?.startsWith('https://')) await inAppOpen(pathToRedirect)
  else if (pathToRedirect) await go(pathToRedirect)
}

/** Registers the device for whoever is signed in, and takes it back when they leave. */
export async function startPush() {
  // Without its key file in the native project the message service ends the app.
  if (!settings.pushMessages) return
  const [{ PushNotifications }, { FCM }, { Device }] = await Promise.all([
    import('@capacitor/push-notifications'),
    import('@capacitor-community/fcm'),
    import('@capacitor/device'),
  ])
  const { identifier } = await Device.getId()

  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) =>
    openMessage(notification.data),
  )
  await PushNotifications.addListener('registration', async () => {
    const { token } = await FCM.getToken()
    if (!userId.value) return
    call('saveFCMToken', token, identifier, platform).catch(unseen)
    FCM.subscribeTo({ topic: 'general' }).catch(unseen)
  })

  watch(
    userId,
    async (id) => {
      if (!id) return
      const { receive } = await PushNotifications.requestPermissions()
      if (receive === 'granted' && userId.value === id) await PushNotifications.register()
      await PushNotifications.removeAllDeliveredNotifications()
    },
    { immediate: true },
  )
  // At once: the call has to leave before the sign-out does.
  watch(
    signingOut,
    (leaving) => {
      if (!leaving || !userId.value) return
      call('expireFCMTokenManually', identifier, userId.value).catch(unseen)
      PushNotifications.unregister().catch(unseen)
    },
    { flush: 'sync' },
  )
}
