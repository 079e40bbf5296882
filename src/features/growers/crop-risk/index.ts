export * from './backend'
export { spraySlots } from './spray/deltaT'
export { DeltaTHeader, DiseasePestAnalyticsWrapper, DiseasePestComponent } from './onDemand'
