export { default as DripDetailsBottomSheet } from './sheets/DripDetailsBottomSheet.vue'
export { default as TransplantationBottomSheet } from './sheets/TransplantationBottomSheet.vue'
