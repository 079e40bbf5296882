import { computed } from 'vue'
import { call } from '@/backend'
import { distributor, hasAccess } from '@/session'
import { useLoad } from '@/ui/useLoad'

/** What the fields of both forms offer. Each list comes when it comes. */
export function useFormLists() {
  const choosesDistributor =
    hasAccess('SUPER_ADMIN') || (!!distributor.value && distributor.value.type !== 'DISTRIBUTOR')
  const timezones = useLoad(async () => (await call('getTimezones')) ?? [])
  const plans = useLoad(async () => (await call('getALLBillingPlan')) ?? [])
  const crops = useLoad(async () => (await call('getCropListForAddCustomer')) ?? [])
  const distributors = useLoad(async () => (choosesDistributor ? ((await call('getDistributors')) ?? []) : []))
  const all = [timezones, plans, crops, distributors]

  const named = (list: typeof plans) => (list.data.value ?? []).map(({ _id, name }) => ({ value: _id, label: name }))
  return {
    timezones: computed(() => (timezones.data.value ?? []).map((name) => ({ value: name, label: name }))),
    crops: computed(() => (crops.data.value ?? []).map(({ crop }) => ({ value: crop, label: crop }))),
    plans: computed(() => named(plans)),
    distributors: computed(() => named(distributors)),
    /** A new customer gets its time zone, plan and distributor from them. */
    areKnown: () => all.every(({ data }) => data.value),
    isMissing: computed(() => all.some(({ error, slow }) => error.value || slow.value)),
    reload: () => all.forEach(({ error, slow, reload }) => (error.value || slow.value) && void reload()),
  }
}

export type FormLists = ReturnType<typeof useFormLists>
type Option = { value: string; label: string }

/** A stored value that the list lacks is a choice of its own. */
export const withStored = (options: Option[], stored: string | undefined, label = stored ?? ''): Option[] =>
  !stored || options.some(({ value }) => value === stored) ? options : [{ value: stored, label }, ...options]
