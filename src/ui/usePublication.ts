import { computed, reactive, readonly, ref, shallowRef, watch, watchEffect } from 'vue'
import type { Publications } from '@/backend/call'
import { connectAnew, subscribe, type Subscription } from '@/backend'
import { LIMITS } from '@/limits'
import { showLoadError } from '@/notices'
import { type LoadingState } from './useLoad'
import { whilePageIsOpen } from './whilePageIsOpen'

/**
 * What a publication brings, in the states that `<LoadState :state>` shows: `read` takes it from the collections and is
 * followed from then on. Other parameters ask anew. What is shown stays meanwhile only if the `question` is still the
 * same, as in a list of which more is asked for.
 */
export function usePublication<P extends keyof Publications, T>(
  name: P,
  params: () => Parameters<Publications[P]>,
  read: () => T,
  question: () => unknown[] = params,
) {
  const subscription = shallowRef<Subscription>()
  const data = shallowRef<T>()
  const slow = ref(false)
  const tries = ref(0)
  let asked: string | undefined

  const error = computed(() => subscription.value?.error.value)
  const ready = computed(() => !!subscription.value?.ready.value)
  const loading = computed(() => !ready.value && !error.value)

  watch(
    [() => JSON.stringify(params()), tries],
    () => {
      subscription.value = subscribe(name, ...params())
      const now = JSON.stringify(question())
      if (now !== asked) data.value = undefined
      asked = now
    },
    { immediate: true },
  )
  watchEffect(() => {
    if (ready.value) data.value = read()
  })
  const isOpen = whilePageIsOpen()
  watch(error, (reason) => reason && showLoadError(reason, () => isOpen() && error.value === reason))
  watch(
    [loading, subscription],
    ([waits], _, onCleanup) => {
      slow.value = false
      if (!waits) return
      const timer = setTimeout(() => (slow.value = true), LIMITS.told)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true },
  )

  async function reload() {
    if (slow.value) connectAnew()
    tries.value++
  }

  const state: LoadingState = readonly(reactive({ data, error, loading, slow, reload }))
  return { data, state }
}
