/*
 * Starts the app. The session gets its way to the router first; then settings and texts are loaded
 * side by side. Only after both are there do the background followers start and the Vue app get
 * built, with the router installed before whatever may lead the user elsewhere. The staff routes
 * and the code for left-over payments wait for the first screen.
 */
import '@/ui/base.css'
import { createApp } from 'vue'
import App from '@/app/App.vue'
import { startAnalytics } from '@/app/analytics'
import { renewWithTheDay } from '@/app/newDay'
import { takeOver } from '@/app/takeOver'
import { watchRoutes } from '@/app/watchRoutes'
import { connect, loadSettings, reportUncaughtErrors } from '@/backend'
import { keepTime } from '@/format/now'
import { startPhone } from '@/phone'
import { followTrueTime } from '@/phone/trueTime'
import { fetchFirstPage, fetchPage, loadStaffRoutes, pathOfName, rebuildPage, routeCount, router } from '@/router'
import { followAccount, followSignOut, setNavigator } from '@/session'
import { followCustomerSwitch } from '@/session/customerSwitch'
import { keepTextsCurrent } from '@/session/languageSync'
import { leadNewcomers } from '@/session/newcomers'
import { offerSurveys } from '@/session/survey'
import { followLanguage } from '@/session/userLanguage'
import { loadTexts } from '@/texts/load'
import { firstScreen, watchFirstScreen } from '@/ui/firstScreen'
import { replaceMissingPictures } from '@/ui/missingPictures'
import { takeBack } from '@/ui/overlays/backStack'
import { registerSharedComponents } from '@/ui/registry'
import { whenIdle } from '@/ui/whenIdle'

setNavigator({ router, routeCount, pathOfName, loadStaffRoutes, fetchPage, rebuildPage })
followAccount()
/** The line opens while the code of the first page is read, which keeps a slow phone busy. */
async function goOnline() {
  // The settings are awaited before the line opens; the first page is asked for after that, and
  // its result is not awaited here.
  await loadSettings()
  connect()
  fetchFirstPage()
}

async function start() {
  // If either of the two fails, nothing below runs.
  await Promise.all([goOnline(), loadTexts(undefined, firstScreen)])

  followSignOut()
  void keepTextsCurrent()
  void startPhone(takeBack)
  keepTime()
  followTrueTime()
  renewWithTheDay()
  startAnalytics()
  watchRoutes()

  replaceMissingPictures()
  const app = createApp(App)
  reportUncaughtErrors(app)
  registerSharedComponents(app)
  app.use(router)
  // What the account has said by now counts, too. The router begins with the address: who is led elsewhere comes after it.
  followCustomerSwitch()
  followLanguage()
  leadNewcomers()
  offerSurveys()
  void takeOver(app, router)
  void watchFirstScreen(router.isReady())
  void firstScreen.then(() => whenIdle(loadStaffRoutes))
  // As the second argument of then, the warning takes a failed import, but not an error thrown by
  // followLeftOver itself.
  firstScreen
    .then(() => import('@/features/growers/billing/payments/leftOver'))
    .then(({ followLeftOver }) => followLeftOver(), console.warn)
}
void start()
