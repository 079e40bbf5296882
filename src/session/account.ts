import { computed, shallowRef, watch } from 'vue'
import { collection, resuming, subscribe, userId, type Customer, type Subscription, type User } from '@/backend'

const users = collection<User>('users')
const customers = collection<Customer>('customer')

export const user = computed(() => users.findOne(userId.value))
/** The customer in context. */
export const customer = computed(() => customers.findOne(user.value?.customer))
/** The home organisation of staff and distributor users. */
export const distributor = computed(() => customers.findOne(user.value?.distributor))

const entitlements = computed(() => customer.value && new Set(customer.value.entitlements))

/** An access right of the signed-in user. */
export const hasAccess = (right: string) => user.value?.roles?.includes(right) ?? false
/** A feature the customer in context is entitled to. */
export const hasEntitlement = (name: string) => entitlements.value?.has(name) ?? false
/** Gates on a missing entitlement stay open until the customer is known. */
export const entitlementsKnown = () => !!entitlements.value

export const isOnboarded = () => user.value?.profile?.onBoarded === true

const documents = shallowRef<Subscription[]>([])
const ready = computed(() => documents.value.length > 0 && documents.value.every((s) => s.ready.value))
const refused = computed(() => documents.value.find((s) => s.error.value)?.error.value)

function subscribeDocuments() {
  documents.value.forEach((s) => s.stop())
  documents.value = userId.value ? ['userData', 'customerData', 'distributorData'].map((name) => subscribe(name)) : []
}

/** Holds the user's documents from sign-in to sign-out. */
export function followAccount() {
  watch(userId, subscribeDocuments, { immediate: true, flush: 'sync' })
}

const until = (test: () => boolean) =>
  new Promise<void>((resolve) => {
    const stop = watch(
      test,
      (met) => {
        if (!met) return
        resolve()
        queueMicrotask(() => stop())
      },
      { immediate: true, flush: 'sync' },
    )
  })

/** Waits while a stored sign-in is being tried and the user's documents are on their way. */
export async function accountSettled(): Promise<'signed-out' | 'ready' | 'refused'> {
  await until(() => !resuming.value && (!userId.value || ready.value || !!refused.value))
  if (!userId.value) return 'signed-out'
  return ready.value ? 'ready' : 'refused'
}

/** Asks again for documents that the server refused. */
export const retryAccount = () => subscribeDocuments()
