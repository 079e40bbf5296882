export { default as KirvoFinances } from './panel/KirvoFinances.vue'
