export { default as PlotChoice, type OfferedPlot } from './applying/PlotChoice.vue'
export * from './applying/applyModel'
