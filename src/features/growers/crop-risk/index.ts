export * from './backend'
export { default as DiseasePestComponent } from './DiseasePestComponent.vue'
export { default as DiseasePestAnalyticsWrapper } from './details/DiseasePestAnalyticsWrapper.vue'
