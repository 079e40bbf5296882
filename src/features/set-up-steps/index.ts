/**
 * The steps that set up a plot. Each takes values and tells what was chosen; it knows neither what came before nor
 * what follows. `busy` turns the button's spinner while the page saves. Give a step a parent as high as the screen.
 */
export { refusalOf, type Refusal } from './attachment'
export type * from './backend'
export { useCropChoice, type NamedChoice, type VarietyChoice } from './cropChoice'
export { default as AnswerPair } from './AnswerPair.vue'
export { default as CheckedField } from './CheckedField.vue'
export { default as CropGrowingDetails } from './CropGrowingDetails.vue'
export { default as CropSelection } from './CropSelection.vue'
export { default as CropVarietySelection } from './CropVarietySelection.vue'
export { default as DeviceAddition, type DeviceAdditionData } from './DeviceAddition.vue'
export { default as DeviceStatusConfirmation } from './DeviceStatusConfirmation.vue'
export { default as LocationSelector } from './LocationSelector.vue'
export { default as MoistureSensorDepth, type SensorDepths } from './MoistureSensorDepth.vue'
export type { Point } from '@/phone'
export { scanIfAllowed } from './scanAtOnce'
export { default as SelectField } from './SelectField.vue'
export { default as SoilSelection } from './SoilSelection.vue'
export { default as StepHeader } from './StepHeader.vue'
