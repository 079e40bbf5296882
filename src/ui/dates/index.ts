/*
 * Hands out the day helpers at once and gathers the date fields under `dates`, where
 * `fieldOnDemand` puts off the import of `fields.ts` until a field is first shown.
 */
import { fieldOnDemand } from '../fieldOnDemand'

export * from './days'

const fields = () => import('./fields')
const DateField = fieldOnDemand(() => fields().then((part) => part.DateField))
const DatePair = fieldOnDemand(() => fields().then((part) => part.DatePair))
const DateSelector = fieldOnDemand(() => fields().then((part) => part.DateSelector))
const DateTimePicker = fieldOnDemand(() => fields().then((part) => part.DateTimePicker))
const SingleDateSelector = fieldOnDemand(() => fields().then((part) => part.SingleDateSelector))

export const dates = { DateField, DatePair, DateSelector, DateTimePicker, SingleDateSelector }
