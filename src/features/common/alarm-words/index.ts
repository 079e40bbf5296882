export type * from './records'
export * from './parameters'
export * from './storedValues'
/** An alarm as one would say it, from its record alone. */
export { default as RuleInWords } from './RuleInWords.vue'
