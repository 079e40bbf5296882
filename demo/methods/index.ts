import { accounts, signInOut } from './accounts'
import { languages } from './languages'

/** Every remote method. One without a handler does not compile. */
export const methods = {
  ...signInOut,
  ...accounts,
  ...languages,
}
