/*
 * Holds the five numbers of a drip system as typed text and derives the rest from it. `entries` is
 * the only state: `values` reads it through `readEntry`, and the errors and flags follow from
 * both. A field without an entry counts as untouched and shows no error, though its value is
 * already 0.
 */
import { computed, reactive } from 'vue'
import type { DripDetails } from '@/backend'
import { t } from '@/texts'

/**
 * `from` and `to` are both allowed values; `label` and `unit` are text keys.
 */
interface DripField {
  id: string
  name: keyof DripDetails
  label: string
  unit: string
  from: number
  to: number
}

const text = (name: string) => `crop_addition_v2_drip_details_${name}`

export const dripFields: DripField[] = [
  {
    id: 'emitter-spacing',
    name: 'emitterSpacing',
    label: text('emitter_spacing'),
    unit: text('unit_spacing'),
    from: 0.1,
    to: 4,
  },
  {
    id: 'lateral-spacing',
    name: 'lateralSpacing',
    label: text('lateral_spacing'),
    unit: text('unit_spacing'),
    from: 0.1,
    to: 30,
  },
  {
    id: 'drip-flow-rate',
    name: 'flowRate',
    label: text('emitter_flow_rate'),
    unit: text('unit_flow_rate'),
    from: 0.1,
    to: 100,
  },
  {
    id: 'drip-efficiency',
    name: 'efficiency',
    label: text('emitter_efficiency'),
    unit: text('unit_efficiency'),
    from: 0.1,
    to: 100,
  },
  {
    id: 'emitter-count',
    name: 'emitterCount',
    label: text('emitter_count'),
    unit: text('unit_count'),
    from: 1,
    to: 15,
  },
]

/** The number that counts: emitters come whole, and what is no number is 0. */
export function readEntry(name: keyof DripDetails, entry: string): number {
  const number = Number(entry)
  // Catches `12a` and `Infinity`. An emptied field needs no case, since `Number('')` is 0.
  if (!Number.isFinite(number)) return 0
  return name === 'emitterCount' ? Math.trunc(number) : number
}

/** What is typed into the five fields of a drip system, checked as one types. */
export function useDripDetails({
  efficiencyFrom = 0.1,
  saved,
  wholeEmitters,
}: {
  efficiencyFrom?: number
  saved?: DripDetails
  /** A part of an emitter is refused instead of dropped. */
  wholeEmitters?: boolean
} = {}) {
  // Copies the efficiency field, because `dripFields` is shared by all callers.
  const fields = dripFields.map((field) => (field.name === 'efficiency' ? { ...field, from: efficiencyFrom } : field))
  // Saved details fill all five keys, a missing value as an empty text, so the fields count as
  // touched from the start.
  const entries = reactive<Partial<Record<keyof DripDetails, string>>>(
    saved ? Object.fromEntries(fields.map(({ name }) => [name, String(saved[name] ?? '')])) : {},
  )

  const values = computed(
    () =>
      Object.fromEntries(
        dripFields.map(({ name }) => [name, readEntry(name, entries[name] ?? '')]),
      ) as unknown as DripDetails,
  )
  const errorOf = ({ name, from, to }: DripField) => {
    const entry = entries[name]
    if (entry === undefined) return undefined
    const value = values.value[name]
    if (!(value >= from && value <= to)) return t('drip_details_value_between', { from, to })
    // The range is checked on the truncated value: `15.5` passes as 15 and is refused here,
    // because 15.5 is not 15.
    const isPart = wholeEmitters && name === 'emitterCount' && Number(entry) !== value
    return isPart ? t('page_plot_detail_drip_details_emitter_count_error_not_integer') : undefined
  }

  return {
    fields,
    entries,
    enter: (name: keyof DripDetails, text: string) => void (entries[name] = text),
    values,
    errorOf,
    touched: computed(() => Object.keys(entries).length > 0),
    hasWrong: computed(() => fields.some(errorOf)),
    /** Every field holds something. */
    complete: computed(() => dripFields.every(({ name }) => values.value[name] !== 0)),
  }
}
