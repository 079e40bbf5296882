/** What the page of a form takes along. Its fields are there by name, as in `byName.ts`. */
export { default as FormGroup } from './FormGroup.vue'
export { default as LongForm } from './LongForm.vue'
export { useChoiceRules, useValidated, type ChoiceRules, type Rules } from './checks'
export { addRule, knownRules } from './rules'
