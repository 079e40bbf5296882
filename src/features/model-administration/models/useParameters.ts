import { computed, reactive, ref } from 'vue'
import { RemoteError } from '@/backend'
import type { PestModelRecord } from '../backend'
import { faultOfValue, sumsToHundred } from './checks'
import { faultsOfOrder, thresholds, weights, type Threshold, type Weight } from './parameters'

type Values = Pick<PestModelRecord, 'sensors' | 'weightage'>
type Row = { key: string; min: number; max: number; unit: string }

/** A new model starts with zeros; what a stored one lacks stays empty. */
const typedAs = <Key extends string>(rows: readonly { key: Key }[], values?: Partial<Record<Key, number>>) =>
  Object.fromEntries(rows.map(({ key }) => [key, values ? String(values[key] ?? '') : '0'])) as Record<Key, string>

const numbersOf = <Key extends string>(rows: readonly { key: Key }[], typed: Record<Key, string>) =>
  Object.fromEntries(rows.map(({ key }) => [key, Number(typed[key])])) as Record<Key, number>

/** The typed thresholds and weights of a model. A fault shows from the first edit of its field. */
export function useParameters(start?: Partial<Values>) {
  const sensors = reactive(typedAs<Threshold>(thresholds, start?.sensors))
  const weightage = reactive(typedAs<Weight>(weights, start?.weightage))
  const edited = reactive(new Set<string>())
  /** The order is tested when saving, and from then on as one types. */
  const isOrderTested = ref(false)
  const order = computed(() => (isOrderTested.value ? faultsOfOrder(numbersOf(thresholds, sensors)) : []))

  const faultsIn = (group: string, rows: readonly Row[], typed: Record<string, string>) =>
    rows
      .filter(({ key }) => edited.has(group + key))
      .flatMap((row) => {
        const fault = faultOfValue(typed[row.key]!, row)
        return fault ? [[row.key, fault] as const] : []
      })
  const faults = computed(() => ({
    sensors: new Map(faultsIn('', thresholds, sensors)),
    weightage: new Map(faultsIn('weightage-', weights, weightage)),
  }))

  return {
    sensors,
    weightage,
    edited,
    order,
    faults,
    hasFault: computed(() => !!faults.value.sensors.size || !!faults.value.weightage.size || !!order.value.length),
    /** The numbers to save, or an error that says why not. */
    read(): Values {
      if (!sumsToHundred(weightage))
        throw new RemoteError(
          'weightage',
          'Please enter weightages sum up to 100 and make sure no empty weightages are there',
        )
      for (const { key } of thresholds) edited.add(key)
      isOrderTested.value = true
      if (faults.value.sensors.size || order.value.length)
        throw new RemoteError('order', 'The sensor values failed the validation')
      return { sensors: numbersOf(thresholds, sensors), weightage: numbersOf(weights, weightage) }
    },
  }
}

export type Parameters = ReturnType<typeof useParameters>
