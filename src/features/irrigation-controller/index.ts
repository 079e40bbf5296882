export * from './backend'
export { default as IrrigationButton } from './trigger/IrrigationButton.vue'
export { default as IrrigationControl } from './trigger/IrrigationControl.vue'
