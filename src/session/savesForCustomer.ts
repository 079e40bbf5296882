import { computed, watch } from 'vue'
import { booksFor, onSave, type RemoteMethods } from '@/backend'
import { isSaving } from '@/notices'
import { accountIsCurrent, customer, user } from './account'
import { shownCustomer } from './customerSwitch'
import { worksForSeveral } from './landing'
import { currentRoute } from './navigation'

/** About the user, what everybody shares, or an order that has its customer. */
const OF_NO_CUSTOMER = new Set<string>([
  'addEmailToUser',
  'auditChangePassword',
  'changeDailyReportTiming',
  'changePassword',
  'deleteFeed',
  'deleteMyAccount',
  'deleteUserComment',
  'saveUserComment',
  'saveUserPost',
  'setWhatsappNotificationConsentForUser',
  'submitNpsSurvey',
  'toggleNotificationMode',
  'toggleUpvote',
  'updateProfile',
  'verifyPayment',
] satisfies ('changePassword' | keyof RemoteMethods)[])

/**
 * The backend books a save for the customer who is chosen when it arrives. For those who work for several, one that has
 * waited for a line still reaches the customer of its page, or nobody.
 */
export function keepSavesForCustomer() {
  const isForCustomer = () => worksForSeveral(user.value) && !currentRoute()?.meta.area?.ofAllCustomers
  onSave((method) => (isSaving() && isForCustomer() && !OF_NO_CUSTOMER.has(method) ? shownCustomer.value : undefined))
  // Known once the page has been built anew for another one: what it had under way is given up only then.
  const chosen = computed(() => (accountIsCurrent.value ? customer.value?._id : undefined))
  watch(chosen, booksFor, { immediate: true, flush: 'sync' })
}
