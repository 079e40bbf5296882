/*
 * Supplies the choices of each group of customer traits and finds the label for a stored value.
 * Fixed lists are in `known`; crops, entitlements and, if asked for, states are loaded.
 * `useFilterOptions` joins them into one computed record by group. A value without an option is
 * not dropped by the helpers at the end but serves as its own label.
 */
import { computed } from 'vue'
import { call } from '@/backend'
import { useLoad, type LoadingState } from '@/ui/useLoad'
import type { CustomerFilters } from './backend'

/**
 * The value is what filters hold. It is unique only within its group: 'Active' is both a
 * subscription and a device status, so look it up in the list of its own group.
 */
export interface Option {
  label: string
  value: string
}

/**
 * Taken from the filters, so a group added there fails to compile until it has options here.
 */
export type Group = keyof CustomerFilters

/**
 * The values have to match `selectedOption` of a targeting; typed as plain strings, they are not
 * checked against it.
 */
export const selectionOptions: Option[] = [
  { label: 'Select Based on Customer Type', value: 'type' },
  { label: 'Upload List of Customer CSV', value: 'csv' },
]

/**
 * No blanks after the commas, and a comma at the end of each joined piece: `split` would keep the
 * blank as part of the value, or run two states into one.
 */
const STATES =
  'Andhra Pradesh,Arunachal Pradesh,Assam,Bihar,Chhattisgarh,Goa,Gujarat,Haryana,Himachal Pradesh,Jammu and Kashmir,' +
  'Jharkhand,Karnataka,Kerala,Madhya Pradesh,Maharashtra,Manipur,Meghalaya,Mizoram,Nagaland,Odisha,Punjab,Rajasthan,' +
  'Sikkim,Tamil Nadu,Telangana,Tripura,Uttarakhand,Uttar Pradesh,West Bengal,Andaman and Nicobar Islands,Chandigarh,' +
  'Dadra and Nagar Haveli,Daman and Diu,Delhi,Lakshadweep,Puducherry,Other'

const named = (names: string[]): Option[] => names.map((name) => ({ label: name, value: name }))

/** The others come from the server. */
const known = {
  type: [
    { label: 'Paid Customers', value: 'PAID' },
    { label: 'Demo Customers', value: 'DEMO' },
    { label: 'Trial Customers', value: 'TRIAL' },
  ],
  category: [
    { label: 'Retail Customers', value: 'RETAIL_CUSTOMER' },
    { label: 'Institutional Customers', value: 'IB_CUSTOMER' },
  ],
  influencer: [
    { label: 'Influential Customers', value: 'influential' },
    { label: 'Non Influential Customers', value: 'nonInfluential' },
  ],
  subscription: [
    { label: 'Subscription Active', value: 'Active' },
    { label: 'Subscription Expired', value: 'Expired' },
  ],
  deviceStatus: [
    { label: 'Device Active', value: 'Active' },
    { label: 'Device Paused', value: 'Paused' },
  ],
  deviceType: [
    { label: 'Main Unit', value: 'GSM_GATEWAY' },
    { label: 'Nursery Unit', value: 'GSM_NODE5' },
    { label: 'Polyhouse Unit', value: 'GSM_POLYHOUSE' },
    { label: 'Irrigation Unit', value: 'GSM_NODE1' },
    { label: 'Soil Moisture Unit', value: 'GSM_NODE4' },
  ],
  states: named(STATES.split(',')),
} satisfies Partial<Record<Group, Option[]>>

/**
 * States carry no `state`, even when they were asked of the server.
 */
export interface OptionList {
  options: readonly Option[]
  /** Of a list that the server gives. */
  state?: LoadingState
}

/** What can be chosen in each group. */
export function useFilterOptions({ statesOfServer = false } = {}) {
  // No answer gives an empty list. Filters keep the identifier, and the name is only shown.
  const crops = useLoad(async () =>
    ((await call('getKirvoCropsList')) ?? []).map(({ crop, identifier }) => ({ label: crop, value: identifier })),
  )
  const entitlements = useLoad(async () =>
    ((await call('allEntitlement')) ?? []).map(({ name, entitlement }) => ({ label: name, value: entitlement })),
  )
  // The built-in states are used when the server is not asked, and when it has none to give, so
  // this list does not end up empty.
  const states = useLoad(async () => {
    const found = statesOfServer ? (await call('getStateList', 'INDIA'))?.result : undefined
    return found?.length ? named(found.map(({ stateName }) => stateName)) : known.states
  })

  // Computed again as each load brings its data. Until then crops and entitlements are empty,
  // while the states already show the built-in list.
  return computed((): Record<Group, OptionList> => {
    // States are taken out because they can be replaced; the other fixed lists go in as they are.
    const { states: builtIn, ...others } = known
    const lists = Object.entries(others).map(([group, options]) => [group, { options }])
    return {
      ...(Object.fromEntries(lists) as Record<keyof typeof others, OptionList>),
      // A failed load leaves the list as it was.
      states: { options: states.data.value ?? builtIn },
      crops: { options: crops.data.value ?? [], state: crops.state },
      entitlements: { options: entitlements.data.value ?? [], state: entitlements.state },
    }
  })
}

export type FilterOptions = ReturnType<typeof useFilterOptions>['value']

/** The options, and what is chosen without being one of them: its value has to do. */
export const withChosen = (options: readonly Option[], chosen: readonly string[]): Option[] => [
  ...options,
  ...named(chosen.filter((value) => !options.some((option) => option.value === value))),
]

/**
 * With Goa stored as 'GA', 'GA' gives 'Goa', while 'Kerala' without an option gives 'Kerala'.
 */
export const labelOf = (options: readonly Option[], value: string) =>
  options.find((option) => option.value === value)?.label ?? value
