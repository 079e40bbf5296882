export { default as DateField } from './DateField.vue'
export { default as DateSelector } from './DateSelector.vue'
export { default as DateTimePicker } from './DateTimePicker.vue'
export { default as SingleDateSelector } from './SingleDateSelector.vue'
