/*
 * Offers the line helpers directly and the chart component by dynamic import.
 */
import { onDemand } from '../onDemand'

export * from './lines'

const TrendChart = onDemand(() => import('./TrendChart.vue'))

export const charts = { TrendChart }
