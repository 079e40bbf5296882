export { default as CropFactor } from './current/cards/CropFactor.vue'
export { showKcRefusal } from './current/cards/cropFactor'
