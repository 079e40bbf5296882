import { showDialog } from '@/notices'
import { onDemand } from '@/ui/onDemand'

const passwordChange = () => import('./PasswordChange.vue').then((part) => part.default)
const creditTopUp = () => import('./CreditTopUp.vue').then((part) => part.default)
const PasswordChange = onDemand(passwordChange)
const CreditTopUp = onDemand(creditTopUp)

/** For pages that offer the dialogs: a tap then shows them at once, on a weak signal too. */
export const fetchAccountDialogs = () => void Promise.allSettled([passwordChange(), creditTopUp()])

export const openPasswordChange = () => showDialog(PasswordChange)

/** Offers the amounts of `customerBilling`, which the billing page sets before. */
export const openTopUp = () => showDialog(CreditTopUp)

export { completePayment } from './payment'
export { customerBilling, type CustomerBilling } from './topUp'
export { unconfirmedPayment } from './unconfirmed'
