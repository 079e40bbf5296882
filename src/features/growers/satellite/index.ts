export * from './backend'
export { default as HealthMap } from './HealthMap.vue'
export { default as PictureSteps } from './PictureSteps.vue'
export { acres, boxOf, locationOf } from './outline'
