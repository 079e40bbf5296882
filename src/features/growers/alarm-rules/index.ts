export { default as PlotChoice } from './applying/PlotChoice.vue'
export * from './applying/applyModel'
export { useChosenPlots } from './applying/useChosenPlots'
