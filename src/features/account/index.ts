/*
 * Opens the account's dialogs and passes on the payment functions that other areas use. The
 * dialogs' components come by dynamic import, so importing this module doesn't load them.
 */
import { showDialog } from '@/notices'
import { onDemand } from '@/ui/onDemand'

const PasswordChange = onDemand(() => import('./PasswordChange.vue').then((part) => part.default))
const CreditTopUp = onDemand(() => import('./CreditTopUp.vue').then((part) => part.default))

export const openPasswordChange = () => showDialog(PasswordChange)

/** Offers the amounts of `customerBilling`, which the billing page sets before. */
export const openTopUp = () => showDialog(CreditTopUp)

export { completePayment } from './payment'
export { customerBilling, type CustomerBilling } from './topUp'
export { unconfirmedPayment } from './unconfirmed'
