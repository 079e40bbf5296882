import { accounts, signInOut } from './accounts'
import { cropRisk } from './cropRisk'
import { cropV2 } from './cropV2'
import { errors } from './errors'
import { farmSetup } from './farmSetup'
import { forecast } from './forecast'
import type { Handlers } from './handlers'
import { help } from './help'
import { languages } from './languages'
import { onboarding } from './onboarding'
import { plotDashboard } from './plotDashboard'
import { plotEditors } from './plotEditors'
import { plotList } from './plotList'
import { plotListMore } from './plotListMore'
import { profile } from './profile'
import { sensorDetails } from './sensorDetails'
import { setUpSteps } from './setUpSteps'
import { setUpWizards } from './setUpWizards'
import { shared } from './shared'
import { shell } from './shell'
import { uploads } from './uploads'

/** Every remote method. One without a handler does not compile. */
export const methods = {
  ...signInOut,
  ...accounts,
  ...cropRisk,
  ...cropV2,
  ...errors,
  ...farmSetup,
  ...forecast,
  ...help,
  ...languages,
  ...onboarding,
  ...plotDashboard,
  ...plotEditors,
  ...plotList,
  ...plotListMore,
  ...profile,
  ...sensorDetails,
  ...setUpSteps,
  ...setUpWizards,
  ...shared,
  ...shell,
  ...uploads,
} satisfies Handlers
