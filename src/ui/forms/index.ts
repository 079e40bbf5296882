/** Checked fields and their group, in one chunk: a group never stands there without its fields. */
export { default as CheckedField } from './CheckedField.vue'
export { default as FormGroup } from './FormGroup.vue'
export { default as InputWithValidation } from './InputWithValidation.vue'
export { default as RowList } from './RowList.vue'
export { default as SelectField } from './SelectField.vue'
export * from './validation'
