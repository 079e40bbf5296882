import { computed, ref, watch } from 'vue'
import { reviewCalls, sendWaiting, type RemoteMethods } from '@/backend'
import { isQuestion, type Call, type Review } from '@/backend/calls'
import { HELD_BY_PAGE, NO_ANSWER, NOT_SENT, RemoteError } from '@/errors'
import { LIMITS } from '@/limits'
import { isSaving } from '@/notices'
import { accountIsCurrent, customer, idInContext, user } from './account'
import { shownCustomer, staysAsItIs } from './customerSwitch'
import { worksForSeveral } from './landing'
import { currentRoute, pageOfNow } from './navigation'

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

/** Mostly its page goes with the customer. A line that broke may have taken it before. */
function notTheirs(wasSent: boolean, isHeld: boolean) {
  const error = wasSent
    ? new RemoteError(NO_ANSWER, 'maybe_saved_for_customer')
    : new RemoteError(isHeld ? HELD_BY_PAGE : NOT_SENT, 'another_customer_was_chosen')
  error.silent = true
  return error
}

/**
 * The backend books a save for the customer who is chosen when it arrives. So one that was made for a customer waits until
 * the line has told who that is, and with it what was done afterwards, such as choosing another. One for somebody else is
 * given up, and so are the questions on which it depends.
 */
export function reviewSaves(ownerOf: (method: string) => string | undefined, chosen: () => string | undefined): Review {
  /** For whom each call was made, and whether its page is still there. */
  const owners = new WeakMap<Call, { owner?: string; isHere: () => boolean }>()

  return (calls, end) => {
    let isHeld = false
    return calls.filter((call) => {
      const { method, afterLoss, sent, underWay } = call
      if (afterLoss !== 'same') return true
      if (!owners.has(call)) owners.set(call, { owner: ownerOf(method), isHere: pageOfNow() })
      const { owner, isHere } = owners.get(call)!
      const asks = isQuestion(method)
      if (owner && chosen() && owner !== chosen() && (asks || !underWay)) {
        end(call, notTheirs(!!sent && !asks, isHere() && !!staysAsItIs()))
        return false
      }
      isHeld ||= !!owner && !chosen() && !asks && !underWay
      return asks || !isHeld
    })
  }
}

/** For those who work for several customers: nobody else waits for anything. */
export function keepSavesForCustomer() {
  const isForCustomer = () => worksForSeveral(user.value) && !currentRoute()?.meta.area?.ofAllCustomers
  const ownerOf = (method: string) =>
    isSaving() && isForCustomer() && !OF_NO_CUSTOMER.has(method) ? shownCustomer.value : undefined
  /** Whom the account names although their documents don't come: nothing waits for those for ever. */
  const named = ref<string>()
  // Known once the page has been built anew for another one: what it had under way is given up only then.
  const chosen = computed(() => (accountIsCurrent.value ? (customer.value?._id ?? named.value) : undefined))
  watch(
    () => accountIsCurrent.value && !customer.value && idInContext.value,
    (id, _before, onCleanup) => {
      named.value = undefined
      if (!id) return
      const timer = setTimeout(() => (named.value = id), LIMITS.question)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true, flush: 'sync' },
  )
  reviewCalls(reviewSaves(ownerOf, () => chosen.value))
  watch(chosen, sendWaiting, { flush: 'sync' })
}
