import { accounts, signInOut } from './accounts'
import { errors } from './errors'
import type { Handlers } from './handlers'
import { help } from './help'
import { languages } from './languages'
import { plotDashboard } from './plotDashboard'
import { setUpSteps } from './setUpSteps'
import { shared } from './shared'

/** Every remote method. One without a handler does not compile. */
export const methods = {
  ...signInOut,
  ...accounts,
  ...errors,
  ...help,
  ...languages,
  ...plotDashboard,
  ...setUpSteps,
  ...shared,
} satisfies Handlers
