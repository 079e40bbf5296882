import { computed, ref, shallowRef, watch } from 'vue'
import {
  collection,
  connectAnew,
  resuming,
  subscribe,
  userId,
  type Entitlement,
  type Right,
  type Subscription,
} from '@/backend'
import { LIMITS, until } from '@/limits'

const users = collection('users')
const customers = collection('customer')

export const user = computed(() => users.findOne(userId.value))

/** The customer that was chosen here, until the account's documents name it, too. */
const awaited = shallowRef<string>()
/** Counts the lines that have told of the user. */
let told = 0
/**
 * Called before the backend is asked, gives what is to be called once it has agreed. Whatever a new line has told of the
 * user meanwhile is newer than this choice.
 */
export function choiceOfCustomer(id: string) {
  const before = told
  return () => void (awaited.value = id === user.value?.customer || before !== told ? undefined : id)
}
export const idInContext = computed(() => awaited.value ?? user.value?.customer)
/** The customer in context. None after another was chosen, until its documents come: no page shows one under the other. */
export const customer = computed(() => (awaited.value ? undefined : customers.findOne(user.value?.customer)))
/** For what the backend books under the customer of the moment: the name of its own one while another is chosen. */
export function useOwnCustomer() {
  const own = customer.value
  return computed(() => (own && own._id !== idInContext.value ? own.name : undefined))
}
/** The home organisation of staff and distributor users. */
export const distributor = computed(() => customers.findOne(user.value?.distributor))

const entitlements = computed(() => customer.value && new Set<string>(customer.value.entitlements))

/** An access right of the signed-in user. */
export const hasAccess = (right: Right) => user.value?.roles?.includes(right) ?? false
/** Whether the user writes down such work in the farm diary. Some workers only tell what they have seen. */
export const mayRecord = (activity: string) =>
  hasAccess('ADD_FARM_EXPENSE') || (activity === 'SCOUTING' && hasAccess('ADD_ACTIVITY_SCOUTING'))
/** A feature the customer in context is entitled to. */
export const hasEntitlement = (name: Entitlement) => entitlements.value?.has(name) ?? false
/** The second crop framework judges soil moisture by its own advice on irrigation. */
export const hasIrrigationV2 = () =>
  hasEntitlement('ENABLE_CROP_FRAMEWORK_V2') &&
  (hasEntitlement('ENABLE_CROP_V2_IRRIGATION') || hasEntitlement('ENABLE_CROP_V2_UPDATED_SMART_IRRIGATION'))
/** Gates on a missing entitlement stay open until the customer is known. */
export const entitlementsKnown = () => !!entitlements.value

export const isOnboarded = () => user.value?.profile?.onBoarded === true

const ACCOUNT = ['userData', 'customerData', 'distributorData'] as const
const documents = shallowRef<Subscription[]>([])
/** Whether all documents of the signed-in user have come. Until then nothing can be said of what they lack. */
export const accountReady = computed(
  () => !!userId.value && !awaited.value && documents.value.length > 0 && documents.value.every((s) => s.ready.value),
)
/** Whether the present line has told of the user, and with that of the chosen customer. */
export const accountIsCurrent = computed(() => !!documents.value[0]?.current.value)
const refused = computed(() => documents.value.some((s) => s.error.value))

/** The user is told, and may ask again. */
const late = ref(false)

function subscribeDocuments() {
  documents.value.forEach((s) => s.stop())
  documents.value = userId.value || resuming.value ? ACCOUNT.map((name) => subscribe(name)) : []
}

/** Holds the user's documents from sign-in to sign-out, and asks for them together with a stored sign-in. */
export function followAccount() {
  watch([userId, resuming], subscribeDocuments, { immediate: true, flush: 'sync' })
  watch(
    () => user.value?.customer,
    () => (awaited.value = undefined),
    { flush: 'sync' },
  )
  watch(
    accountIsCurrent,
    (isCurrent) => {
      if (!isCurrent) return
      told++
      awaited.value = undefined
    },
    { flush: 'sync' },
  )
  watch(
    [() => resuming.value || (!!userId.value && !accountReady.value), documents],
    ([waiting], _before, onCleanup) => {
      late.value = false
      if (!waiting) return
      const timer = setTimeout(() => (late.value = true), LIMITS.told)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true, flush: 'sync' },
  )
}

/** Waits while a stored sign-in is being tried and the user's documents are on their way. */
export async function accountSettled(): Promise<'signed-out' | 'ready' | 'refused'> {
  await until(() => late.value || (!resuming.value && (!userId.value || accountReady.value || refused.value)))
  if (accountReady.value) return 'ready'
  return userId.value || resuming.value ? 'refused' : 'signed-out'
}

/** Asks again for documents that the server refused or never sent. */
export function retryAccount() {
  if (late.value) connectAnew()
  subscribeDocuments()
}
