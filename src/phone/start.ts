import { App } from '@capacitor/app'
import { SplashScreen } from '@capacitor/splash-screen'
import { offerUpdate } from './appUpdate'
import { backButton } from './backButton'
import { followLink } from './deepLinks'
import { tellOutages } from './outages'
import { startPush } from './push'

const SPLASH_STAYS = 500

/** A service that this phone lacks must not keep the others from starting. */
const quietly = (started: Promise<unknown>) => started.catch((error) => console.warn(error))

/** Binds the app to its native shell. */
export function start(takeBack: () => boolean) {
  setTimeout(() => quietly(SplashScreen.hide()), SPLASH_STAYS)
  void quietly(
    App.addListener(
      'backButton',
      backButton(takeBack, () => void App.exitApp()),
    ),
  )
  void quietly(App.addListener('appUrlOpen', ({ url }) => followLink(url)))
  tellOutages()
  void quietly(offerUpdate())
  void quietly(startPush())
}
