export { alertAdvisory, alertSubject, isComplete, plannerAdvisory, type Advisory } from './advise'
export type { AdvisoryRecord } from './record'
export { default as HealthScale } from './HealthScale.vue'
export { default as PlotHealthAdvisory } from './PlotHealthAdvisory.vue'
