export { DripDetailsBottomSheet, TransplantationBottomSheet } from './sheets/onDemand'
export { default as PlotGrid } from './PlotGrid.vue'
export { gatherPlots, inOrderOf } from './plots'
export { askForBands, rangeFilter, type OptimumBands } from './card/optimumBands'
