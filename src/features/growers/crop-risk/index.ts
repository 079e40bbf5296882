export * from './backend'
export { DeltaTHeader, DiseasePestAnalyticsWrapper, DiseasePestComponent } from './onDemand'
