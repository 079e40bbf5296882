import { computed } from 'vue'
import { settings } from '@/backend'
import { convertReading, convertValueByParam, getUnitOfSensor, type RainfallUnit } from '@/format'
import { customer } from '@/session'
import { t } from '@/texts'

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

/** How money is written: in rupees, if nothing else is said. */
export const currencyLabelOf = (currency: string | undefined) =>
  t(currency === 'USD' ? 'activity_currency_usd_label' : 'activity_currency_inr_symbol')

/** How this customer's money is written. */
export const currencyLabel = computed(() => currencyLabelOf(customer.value?.internationalization?.currencyType))
