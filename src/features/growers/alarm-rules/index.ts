export { default as PlotChoice } from './applying/PlotChoice.vue'
export * from './applying/applyModel'
/** An alarm as one would say it, from its record alone. */
export { default as RuleInWords } from './words/RuleInWords.vue'
export type { RuleWithPlots } from './backend'
