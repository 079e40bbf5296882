export { default as PlotDetailsLoader } from './plot-list/PlotDetailsLoader.vue'
export { default as PlotMetaLoader } from './plot-meta/PlotMetaLoader.vue'
