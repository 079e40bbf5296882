import type { CapacitorConfig } from '@capacitor/cli'

const config: CapacitorConfig = {
  appId: 'farm.client.app',
  appName: 'Kirvo',
  webDir: 'dist',
  android: { adjustMarginsForEdgeToEdge: 'auto' },
  plugins: {
    // The app hides it itself, once it stands.
    SplashScreen: { launchAutoHide: false, backgroundColor: '#f3f5f2' },
    PushNotifications: { presentationOptions: ['badge', 'sound', 'alert'] },
  },
}

export default config
