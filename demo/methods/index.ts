import { accounts, signInOut } from './accounts'
import { errors } from './errors'
import type { Handlers } from './handlers'
import { help } from './help'
import { languages } from './languages'
import { shared } from './shared'

/** Every remote method. One without a handler does not compile. */
export const methods = {
  ...signInOut,
  ...accounts,
  ...errors,
  ...help,
  ...languages,
  ...shared,
} satisfies Handlers
