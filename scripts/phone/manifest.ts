import { withBlocks } from './blocks'

/** What the app asks for, and what for. */
const permissions = {
  POST_NOTIFICATIONS: 'alerts of the plots',
  CAMERA: 'the code on a device, photos of plants',
  RECORD_AUDIO: 'spoken questions to the help desk',
  MODIFY_AUDIO_SETTINGS: 'the same',
  ACCESS_COARSE_LOCATION: 'the place of a new plot',
  ACCESS_FINE_LOCATION: 'the same',
}

/** Phones without them can still have the app. */
const features = ['camera', 'microphone', 'location.gps']

const linkFilter = (hosts: string[]) => [
  '<intent-filter android:autoVerify="true">',
  '    <action android:name="android.intent.action.VIEW" />',
  '    <category android:name="android.intent.category.DEFAULT" />',
  '    <category android:name="android.intent.category.BROWSABLE" />',
  '    <data android:scheme="https" />',
  ...hosts.map((host) => `    <data android:host="${host}" />`),
  '</intent-filter>',
]

const messages = [
  ['icon', '@drawable/notif'],
  ['color', '@color/ic_launcher_background'],
].map(
  ([what, value]) =>
    `<meta-data android:name="com.google.firebase.messaging.default_notification_${what}" android:resource="${value}" />`,
)

const asked = [
  ...Object.entries(permissions).map(
    ([name, use]) => `<uses-permission android:name="android.permission.${name}" /> <!-- ${use} -->`,
  ),
  ...features.map((name) => `<uses-feature android:name="android.hardware.${name}" android:required="false" />`),
]

/** Adds permissions, links from the app's own hosts and the look of messages, and tells the page of the keyboard. */
export const patchManifest = (manifest: string, hosts: string[]) =>
  withBlocks(
    manifest,
    ['<!--', '-->'],
    [
      [/^[ \t]*<\/activity>/m, 12, hosts.length ? linkFilter(hosts) : []],
      [/^[ \t]*<\/application>/m, 8, messages],
      [/^<\/manifest>/m, 4, asked],
    ],
  ).replace(/<activity\b(?![^>]*windowSoftInputMode)/, '$&\n            android:windowSoftInputMode="adjustResize"')
