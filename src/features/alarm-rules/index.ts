export { default as PlotChoice, type OfferedPlot } from './applying/PlotChoice.vue'
export * from './applying/applyModel'
/** An alarm as one would say it, from its record alone. */
export { default as RuleInWords } from './words/RuleInWords.vue'
export type { RuleCondition, RuleRecord, RuleWithPlots } from './backend'
