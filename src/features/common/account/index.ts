import { showDialog } from '@/notices'
import { onDemand } from '@/ui/onDemand'

const load = () => import('./PasswordChange.vue')
const PasswordChange = onDemand(load)

/** For a page that offers it: a tap then shows it at once, on a weak signal too. */
export const fetchPasswordChange = () => void load().catch(() => {})

export const openPasswordChange = () => showDialog(PasswordChange)

export const AddEmailDialog = onDemand(() => import('./AddEmailDialog.vue'))
