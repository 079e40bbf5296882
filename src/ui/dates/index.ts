import { onDemand } from '../onDemand'

export * from './days'

const fields = () => import('./fields')
const DateField = onDemand(() => fields().then((part) => part.DateField))
const DatePair = onDemand(() => fields().then((part) => part.DatePair))
const DateSelector = onDemand(() => fields().then((part) => part.DateSelector))
const DateTimePicker = onDemand(() => fields().then((part) => part.DateTimePicker))
const SingleDateSelector = onDemand(() => fields().then((part) => part.SingleDateSelector))

export const dates = { DateField, DatePair, DateSelector, DateTimePicker, SingleDateSelector }
