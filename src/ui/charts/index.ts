import TrendChart from './TrendChart.vue'

export * from './lines'

export const charts = { TrendChart }
