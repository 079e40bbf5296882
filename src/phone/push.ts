import { watch } from 'vue'
import { call, settings, signingOut, userId } from '@/backend'
import { leavePage } from '@/notices'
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

/** What the app uses of the message service on the phone. Its package would bring along what only browsers need. */
interface MessageService {
  addListener(name: 'tokenReceived', take: (event: { token: string }) => void): Promise<unknown>
  addListener(
    name: 'notificationActionPerformed',
    take: (event: { actionId: string; notification: { data?: unknown } }) => void,
  ): Promise<unknown>
  requestPermissions(): Promise<{ receive: string }>
  getToken(): Promise<{ token: string }>
  deleteToken(): Promise<void>
  subscribeToTopic(options: { topic: string }): Promise<void>
  removeAllDeliveredNotifications(): Promise<void>
}

const unseen = () => {}

/** Tells the backend that a message was opened and goes where it leads. */
export async function openMessage(data: MessageData | undefined): Promise<void> {
  if (!data) return
  const { notificationComposerId, sessionId, deviceUuid, pathToRedirect } = data
  if (notificationComposerId) call('updateNotificationOpenStatus', notificationComposerId, deviceUuid).catch(unseen)
  else if (sessionId) call('updateNotificationOpenStatusForGeneralNotifications', sessionId, deviceUuid).catch(unseen)
  if (pathToRedirect?.startsWith('https://')) await inAppOpen(pathToRedirect)
  else if (pathToRedirect) await leavePage(() => go(pathToRedirect))
}

/** Registers the device for whoever is signed in, and takes it back when they leave. */
export async function startPush() {
  // Without its key file in the native project the message service ends the app.
  if (!settings.pushMessages) return
  const [{ registerPlugin }, { Device }] = await Promise.all([import('@capacitor/core'), import('@capacitor/device')])
  const messages = registerPlugin<MessageService>('FirebaseMessaging')
  const { identifier } = await Device.getId()

  const keep = (token: string) => void (userId.value && call('saveFCMToken', token, identifier, platform).catch(unseen))
  await messages.addListener('notificationActionPerformed', ({ actionId, notification }) => {
    if (actionId === 'tap') void openMessage(notification.data as MessageData | undefined)
  })
  await messages.addListener('tokenReceived', ({ token }) => keep(token))

  watch(
    userId,
    async (id) => {
      if (!id) return
      const { receive } = await messages.requestPermissions()
      if (receive === 'granted' && userId.value === id) {
        keep((await messages.getToken()).token)
        messages.subscribeToTopic({ topic: 'general' }).catch(unseen)
      }
      await messages.removeAllDeliveredNotifications()
    },
    { immediate: true },
  )
  // At once: the call has to leave before the sign-out does.
  watch(
    signingOut,
    (leaving) => {
      if (!leaving || !userId.value) return
      call('expireFCMTokenManually', identifier, userId.value).catch(unseen)
      messages.deleteToken().catch(unseen)
    },
    { flush: 'sync' },
  )
}
