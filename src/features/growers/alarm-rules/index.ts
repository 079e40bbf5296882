export { default as PlotChoice } from './applying/PlotChoice.vue'
export * from './applying/applyModel'
