import { defineComponent, h, shallowRef } from 'vue'
import FieldOnItsWay from './controls/FieldOnItsWay.vue'
import { latePart, type Load } from './onDemand'

/** A field whose code comes when it is first shown: its place is kept, and its form can't be sent without it. */
export function fieldOnDemand<C>(load: Load<C>, height?: string): C {
  const again = shallowRef<() => void>()
  function retry() {
    const ask = again.value
    again.value = undefined
    ask?.()
  }
  const waiting = defineComponent({
    inheritAttrs: false,
    setup:
      (_, { attrs }) =>
      () =>
        h(FieldOnItsWay, { label: attrs.label as string, height, isLost: !!again.value, onRetry: retry }),
  })
  return latePart(load, (ask) => (again.value = ask), waiting)
}
