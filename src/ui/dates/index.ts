import DateField from './DateField.vue'
import DateSelector from './DateSelector.vue'
import DateTimePicker from './DateTimePicker.vue'
import SingleDateSelector from './SingleDateSelector.vue'

export { addDays, addMonths, endOfDay, sameDay, startOfDay } from './days'
export type { DateRange, EmptyRange, RangeLimit } from './days'

export const dates = { DateField, DateSelector, DateTimePicker, SingleDateSelector }
