import { onDemand } from '../onDemand'
import type DatePairType from './DatePair.vue'
import type DateFieldType from './DateField.vue'
import type DateSelectorType from './DateSelector.vue'
import type DateTimePickerType from './DateTimePicker.vue'
import type SingleDateSelectorType from './SingleDateSelector.vue'

export * from './days'

const fields = () => import('./fields')
const DateField: typeof DateFieldType = onDemand(() => fields().then((part) => part.DateField))
const DatePair: typeof DatePairType = onDemand(() => fields().then((part) => part.DatePair))
const DateSelector: typeof DateSelectorType = onDemand(() => fields().then((part) => part.DateSelector))
const DateTimePicker: typeof DateTimePickerType = onDemand(() => fields().then((part) => part.DateTimePicker))
const SingleDateSelector: typeof SingleDateSelectorType = onDemand(() =>
  fields().then((part) => part.SingleDateSelector),
)

export const dates = { DateField, DatePair, DateSelector, DateTimePicker, SingleDateSelector }
