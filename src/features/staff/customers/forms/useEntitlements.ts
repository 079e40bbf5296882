import { computed, ref, watch } from 'vue'
import { call, needed, type Customer, type CustomerType } from '@/backend'
import { distributor, user } from '@/session'
import { toggled } from '@/ui/choices/options'
import { useLoad } from '@/ui/useLoad'
import { forSupport, hasSwitch } from './entitlementRules'
import { isOrganisation } from './draft'

const BILLING = 'ENABLE_BILLING'

/** The entitlements that the user may give: those of their own organisation, for distributors. */
export const grantable = <T extends { entitlement: string }>(all: readonly T[]) =>
  user.value?.user_role === 'DISTRIBUTOR'
    ? all.filter(({ entitlement }) => distributor.value?.entitlements?.includes(entitlement))
    : all

/** The switches of a form. A type brings its own defaults, which come from the server. */
export function useEntitlements(customer: Customer | undefined, typeOf: () => CustomerType | '') {
  const { data, state } = useLoad(() => needed(call('allEntitlement')))
  const on = ref<readonly string[]>(customer?.entitlements ?? [])

  const rows = computed(() => {
    if (!customer && typeOf() === 'SUPPORT') return forSupport
    const own = grantable(data.value ?? [])
    const isSupport = customer?.type === 'SUPPORT'
    return isSupport ? own.filter((row) => forSupport.some(({ entitlement }) => entitlement === row.entitlement)) : own
  })
  const isLocked = (key: string) => key === BILLING && typeOf() === 'PAID'
  const isOn = (key: string) => isLocked(key) || on.value.includes(key)

  const newType = ref<CustomerType | undefined>(customer ? undefined : 'DEMO')
  const defaults = useLoad(
    async () => newType.value && (await call('getCustomerEntitlementMap', newType.value))?.entitltments,
    [newType],
  )
  watch(defaults.data, (keys) => keys?.length && (on.value = keys))

  const allFor = (type: CustomerType) =>
    (type === 'SUPPORT' ? forSupport : grantable(data.value ?? [])).map(({ entitlement }) => entitlement)
  // The type may have been chosen before there was anything to switch on.
  watch(data, (_, before) => {
    if (!before && newType.value === 'DISTRIBUTOR' && !on.value.length) on.value = allFor('DISTRIBUTOR')
  })

  function chooseType(type: CustomerType, before: CustomerType | '') {
    if (before === 'SUPPORT') on.value = []
    if (before === 'PAID') {
      const others = on.value.filter((key) => key !== BILLING)
      on.value = customer?.entitlements?.includes(BILLING) ? [...others, BILLING] : others
    }
    if (isOrganisation(type)) on.value = allFor(type)
    newType.value = type
  }

  return {
    state,
    /** Without the list nobody can say what a customer gets. */
    isKnown: () => !!data.value,
    /** Until they have come, nobody changes or saves anything. */
    defaults: defaults.state,
    rows,
    switches: computed(() =>
      rows.value
        .filter(hasSwitch)
        .map(({ entitlement, name }) => ({ key: entitlement, name, locked: isLocked(entitlement) })),
    ),
    isOn,
    set: (key: string, isNow: boolean) => void (on.value = toggled(on.value, key, isNow)),
    chooseType,
    /** The keys of all switches that are on. */
    keys: () =>
      rows.value.filter((row) => hasSwitch(row) && isOn(row.entitlement)).map(({ entitlement }) => entitlement),
  }
}
