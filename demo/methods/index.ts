import { accounts, signInOut } from './accounts'
import { errors } from './errors'
import type { Handlers } from './handlers'
import { help } from './help'
import { languages } from './languages'
import { onboarding } from './onboarding'
import { plotDashboard } from './plotDashboard'
import { plotList } from './plotList'
import { setUpSteps } from './setUpSteps'
import { shared } from './shared'
import { shell } from './shell'
import { uploads } from './uploads'

/** Every remote method. One without a handler does not compile. */
export const methods = {
  ...signInOut,
  ...accounts,
  ...errors,
  ...help,
  ...languages,
  ...onboarding,
  ...plotDashboard,
  ...plotList,
  ...setUpSteps,
  ...shared,
  ...shell,
  ...uploads,
} satisfies Handlers
