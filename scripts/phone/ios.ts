import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { C } from '../pictures/svg'
import { withBlocks } from './blocks'
import { centred, drawOpaque, drawSplash } from './drawing'
import { plist, withEntries } from './plist'
import { withEntitlements, withResource } from './xcodeProject'

const PHOTOS = 'To show the help desk how your plants look, and to keep photos in your diary.'
const PLACE = 'To put a new plot where you stand.'

/** What the app asks for, in the words that the phone shows. */
const reasons = {
  NSCameraUsageDescription: 'To read the code on a device and to take photos of your plants.',
  NSMicrophoneUsageDescription: 'To record what you ask the help desk.',
  NSPhotoLibraryUsageDescription: PHOTOS,
  NSPhotoLibraryAddUsageDescription: PHOTOS,
  NSLocationWhenInUseUsageDescription: PLACE,
  NSLocationAlwaysAndWhenInUseUsageDescription: PLACE,
}

/** The store wants to know why an app looks at the dates of files: for those that it has written itself. */
const privacy = plist({
  NSPrivacyAccessedAPITypes: [
    {
      NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryFileTimestamp',
      NSPrivacyAccessedAPITypeReasons: ['C617.1'],
    },
  ],
})

/** What one may do with an alarm's message: by the names that the service knows. */
const snoozes = {
  'Notification.ruleNotificatiohSnoozeAction6Hour': '6 hours',
  'Notification.ruleNotificatiohSnoozeAction1Day': '1 Day',
  'Notification.closeAlert': 'cancel',
}

const categories = [
  'let snoozes = [',
  ...Object.entries(snoozes).map(
    ([name, title]) => `    UNNotificationAction(identifier: "${name}", title: "${title}", options: []),`,
  ),
  ']',
  'UNUserNotificationCenter.current().setNotificationCategories([',
  '    UNNotificationCategory(identifier: "snoozeRule", actions: snoozes, intentIdentifiers: [], options: []),',
  '])',
]

const messages = `func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
    NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
}

func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
    NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
}`

const patchDelegate = (code: string) =>
  withBlocks(
    code,
    ['//'],
    [
      [/^@UIApplicationMain/m, 0, ['import UserNotifications']],
      [/^ *return true/m, 8, categories],
      [/^}/m, 4, messages.split('\n')],
    ],
  )

/** Key file of the message service, for who has one. */
export const KEYS = 'GoogleService-Info.plist'

/** On older phones menus stand open and links are dead. */
const LEAST_VERSION = '17.0'

/** Icon, splash, reasons, links and messages for the project in a folder. */
export function dressIos(project: string, hosts: string[]) {
  const app = path.join(project, 'App/App')
  const write = (file: string, text: string) => writeFileSync(path.join(app, file), text)
  const rewrite = (file: string, patch: (text: string) => string) =>
    write(file, patch(readFileSync(path.join(app, file), 'utf8')))
  const hasKeys = existsSync(path.join(app, KEYS))

  rewrite('Info.plist', (text) => withEntries(text, reasons))
  rewrite('AppDelegate.swift', patchDelegate)
  write('PrivacyInfo.xcprivacy', privacy)
  write(
    'App.entitlements',
    plist({
      ...(hosts.length && { 'com.apple.developer.associated-domains': hosts.map((host) => `applinks:${host}`) }),
      ...(hasKeys && { 'aps-environment': 'development' }),
    }),
  )
  rewrite('../App.xcodeproj/project.pbxproj', (text) =>
    ['PrivacyInfo.xcprivacy', ...(hasKeys ? [KEYS] : [])]
      .reduce(withResource, withEntitlements(text))
      .replace(/(IPHONEOS_DEPLOYMENT_TARGET = )[\d.]+/g, `$1${LEAST_VERSION}`),
  )

  const pictures = path.join(app, 'Assets.xcassets')
  const ground = `<rect width="1024" height="1024" fill="${C.brandInk}"/>`
  drawOpaque(path.join(pictures, 'AppIcon.appiconset/AppIcon-512@2x.png'), centred(1024, 0.8, ground), 1024)
  for (const file of readdirSync(path.join(pictures, 'Splash.imageset')))
    if (file.endsWith('.png')) drawSplash(path.join(pictures, 'Splash.imageset', file))
}
