import { computed } from 'vue'
import { settings } from '@/backend'
import { convertReading, convertValueByParam, getUnitOfSensor, type RainfallUnit } from '@/format'
import { customer } from '@/session'

/** In what the customer in context measures rain. */
export const rainfallUnit = computed<RainfallUnit>(
  () => customer.value?.internationalization?.rainfallMeasurementUnit ?? 'MM',
)

/** A raw reading as this customer wants to see it. */
export const shownReading = <Code extends string>(code: Code, raw: unknown) =>
  convertValueByParam(code, raw, rainfallUnit.value, settings.conversions?.rainfall?.MM_TO_INCHES)

/** Millimetres of rain in this customer's unit. */
export const shownRain = (mm: unknown) => shownReading('PLV1', mm)

/** A raw reading as a number, to the digit in which the dashboard shows it. */
export const readingNumber = (code: string, raw: unknown) => {
  const number = convertReading(code, raw)
  return code.startsWith('PLV') ? Number(shownRain(number)) : number
}

export const shownUnit = (code: string) => getUnitOfSensor(code, rainfallUnit.value)
