import { computed } from 'vue'
import { settings } from '@/backend'
import { convertValueByParam, getUnitOfSensor, type RainfallUnit } from '@/format'
import { customer } from '@/session'

/** In what the customer in context measures rain. */
export const rainfallUnit = computed<RainfallUnit>(
  () => customer.value?.internationalization?.rainfallMeasurementUnit ?? 'MM',
)

/** A raw reading as this customer wants to see it. */
export const shownReading = <Code extends string>(code: Code, raw: unknown) =>
  convertValueByParam(code, raw, rainfallUnit.value, settings.conversions?.rainfall?.MM_TO_INCHES)

export const shownUnit = (code: string) => getUnitOfSensor(code, rainfallUnit.value)
