import { onDemand } from '../onDemand'
import type TrendChartType from './TrendChart.vue'

export * from './lines'

const TrendChart: typeof TrendChartType = onDemand(() => import('./TrendChart.vue').then((part) => part.default))

export const charts = { TrendChart }
