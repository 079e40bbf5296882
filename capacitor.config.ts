import { existsSync, readFileSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'

const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as { dependencies: Record<string, string> }
const MESSAGES = '@capacitor-firebase/messaging'
/** Without its key file the message service would end the app as it starts. */
const includePlugins = existsSync('ios/App/App/GoogleService-Info.plist')
  ? undefined
  : Object.keys(dependencies).filter((name) => /capac|capaw/.test(name) && name !== MESSAGES)

const config: CapacitorConfig = {
  appId: 'farm.client.app',
  appName: 'Kirvo',
  webDir: 'dist',
  ios: { includePlugins },
  plugins: {
    // The activity itself keeps the page out from under the bars and the keyboard: `scripts/phone/android.ts`.
    SystemBars: { insetsHandling: 'disable' },
    // The app hides it itself, once it stands.
    SplashScreen: { launchAutoHide: false, backgroundColor: '#f3f5f2' },
    FirebaseMessaging: { presentationOptions: ['badge', 'sound', 'alert'] },
  },
}

export default config
