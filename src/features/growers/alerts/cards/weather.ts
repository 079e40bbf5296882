/*
 * Words the alerts about rain and irrigation. Each wording picks a text by what the server sent,
 * either a key or a finished message, and pairs it with the values for its placeholders. Where
 * nothing usable came, some give nothing and others fall back to a general text.
 */
import { words } from '@/features/growers/advisories'
import { rainfallAmountLabel, rainUnitKey } from '@/format'
import { localizeDynamically, t } from '@/texts'
import { rainfallUnit } from '@/ui/readings'
import type { AlertRecord } from '../backend'
import { isReadable, valuesOf, type Say } from './wording'

/** The server's texts run two sentences together. */
const spaced = (text: string) => text.replace(/__\.(?=\p{L})/gu, '__. ')

/** Amounts come in the unit that the text itself names. */
export const rainfall =
  (capped: boolean): Say =>
  ({ plot, messageOptions, renderingMessage }) => {
    const { alertMessage, totalRain } = messageOptions ?? {}
    // Of a plot without a unit the server has mostly written the text itself.
    if (!alertMessage || (renderingMessage && !plot?.internationalization?.rainfallMeasurementUnit))
      return renderingMessage ? { text: renderingMessage, params: {} } : undefined
    // The unit is read off the key: one that contains "inches" gets its amount in inches, any
    // other in millimetres.
    const unit = alertMessage.includes('inches') ? 'INCHES' : 'MM'
    // Later entries win: a capped amount replaces the raw totalRain, and measurementUnit replaces
    // one that messageOptions may bring. Uncapped, the middle spread is of false and adds nothing.
    return words(spaced(t(alertMessage)), {
      ...messageOptions,
      ...(capped && totalRain !== undefined && { totalRain: rainfallAmountLabel(totalRain, unit) }),
      measurementUnit: t(rainUnitKey(rainfallUnit.value)),
    })
  }

export const rainfallV2: Say = ({ messageOptions }) =>
  messageOptions?.alertMessage ? words(spaced(t(messageOptions.alertMessage)), messageOptions) : undefined

/** Spelt as the server does. */
const DID_NOT_RAIN = 'UNSUCCESSFUl_PREDICTION'

/**
 * Only this one status leads to the unsuccessful text; any other, or none, leads to the successful
 * one.
 */
export const postRainfall: Say = (alert) =>
  words(
    t(`post_rainfall_alert_${alert.status === DID_NOT_RAIN ? 'unsuccessful' : 'successful'}_prediction`),
    valuesOf(alert),
  )

/** The irrigation service fills its texts itself: here with the names of our own placeholders. */
const framework = (message: string) =>
  localizeDynamically(
    message,
    Object.fromEntries(['plotName', 'farmName', 'time', 'cropwater'].map((name) => [name, `__${name}__`])),
  )

export const irrigation: Say = (alert) => {
  const { message, withIrrigationFramework, option, options } = alert
  if (!message) return undefined
  // The time stands in a different field for each of the two sorts of irrigation alert, but the
  // texts know it by one name.
  const values = { ...valuesOf(alert), time: withIrrigationFramework ? option : options }
  if (withIrrigationFramework) {
    // Putting placeholders in as the values keeps the text a template, so words can fill it and
    // cardOf can see that it names the plot. A key whose text has not arrived stays a bare key and
    // gets the general notice instead.
    const text = framework(message)
    return words(isReadable(text) ? text : t('alert_irrigation_advice_did_not_load'), values)
  }
  if (!isReadable(message)) return undefined
  // The slice below removes the last character whatever it is, so these texts have to end in a
  // full stop.
  const place = `<span class="text-alert">${t('page_alerts_smart_irrigation_in')} __plotName__, __farmName__</span>`
  // The place goes before the full stop.
  return words(`${t(message).slice(0, -1)} ${place}.`, values)
}

/**
 * A plot size that is missing or 0 selects the twin key ending in _without_plot_size.
 */
export const irrigationV2: Say = (alert) =>
  alert.message ? words(t(alert.message + (alert.plotSize ? '' : '_without_plot_size')), valuesOf(alert)) : undefined

/**
 * The keys are matched exactly, with their capitals and spaces. An unlisted or missing reason gets
 * the general stop text.
 */
const STOPS: Record<string, string> = {
  DRYRUN: 'irrigation_automation_stop_reason_dry_run',
  OVERLOAD: 'irrigation_automation_stop_reason_overload',
  'HIGH PRESSURE': 'irrigation_automation_stop_reason_high_pressure',
  'LOW PRESSURE': 'irrigation_automation_stop_reason_low_pressure',
  'HIGH VOLTAGE': 'irrigation_automation_stop_reason_high_voltage',
  'LOW VOLTAGE': 'irrigation_automation_stop_reason_low_voltage',
  'PHASE FAIL': 'irrigation_automation_stop_reason_phase_fail',
}

export const irrigationStopped: Say = (alert: AlertRecord) =>
  words(t(STOPS[alert.offBy ?? ''] ?? 'irrigation_integration_automatic_stop_event_alert'), valuesOf(alert))
