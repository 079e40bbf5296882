import { computed, reactive, ref } from 'vue'
import { RemoteError } from '@/backend'
import type { PestModelRecord } from '../backend'
import { faultOfValue, sumsToHundred } from './checks'
import { faultsOfOrder, thresholds, weights, type Parameter, type Threshold, type Weight } from './parameters'

type Values = Pick<PestModelRecord, 'sensors' | 'weightage'>

/** A new model starts with zeros; what a stored one lacks stays empty. A fault shows from the first edit of its field. */
function useFields<Key extends string>(rows: readonly Parameter<Key>[], stored?: Partial<Record<Key, number>>) {
  const start = rows.map(({ key }) => [key, stored ? String(stored[key] ?? '') : '0'])
  const typed: Record<Key, string> = reactive(Object.fromEntries(start))
  const edited = reactive(new Set<string>())
  const faultOf = (row: Parameter<Key>) => (edited.has(row.key) ? faultOfValue(typed[row.key], row) : undefined)
  return {
    rows,
    typed,
    faultOf,
    hasFault: () => rows.some(faultOf),
    change(key: Key, text: string) {
      typed[key] = text
      edited.add(key)
    },
    testAll: () => rows.forEach(({ key }) => edited.add(key)),
    numbers: () => Object.fromEntries(rows.map(({ key }) => [key, Number(typed[key])])) as Record<Key, number>,
  }
}

/** The thresholds and weights of a model while they are typed. */
export function useParameters(start?: Partial<Values>) {
  const sensors = useFields<Threshold>(thresholds, start?.sensors)
  const weightage = useFields<Weight>(weights, start?.weightage)
  /** The order is tested when saving, and from then on as one types. */
  const isOrderTested = ref(false)
  const order = computed(() => (isOrderTested.value ? faultsOfOrder(sensors.numbers()) : []))

  return {
    sensors,
    weightage,
    order,
    hasFault: computed(() => sensors.hasFault() || weightage.hasFault() || !!order.value.length),
    /** The numbers to save, or an error that says why not. */
    read(): Values {
      if (!sumsToHundred(weightage.typed))
        throw new RemoteError(
          'weightage',
          'Please enter weightages sum up to 100 and make sure no empty weightages are there',
        )
      sensors.testAll()
      isOrderTested.value = true
      if (sensors.hasFault() || order.value.length)
        throw new RemoteError('order', 'The sensor values failed the validation')
      return { sensors: sensors.numbers(), weightage: weightage.numbers() }
    },
  }
}

export type Parameters = ReturnType<typeof useParameters>
