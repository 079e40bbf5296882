/*
 * Turns an alert record into what its card shows: a picture, a text and a place. cardOf calls
 * draw, which tries the special cases in order (second-version pest alerts, types that advisories
 * know, the older page's rainfall) and then the table of kinds, with the server's own message as
 * the last resort. Texts are templates with __name__ placeholders, kept apart from the values that
 * fill them, and cardOf relies on this to see whether a text already names its plot or farm.
 */
import { alertAdvisory, alertSubject, words, type Advisory } from '@/features/growers/advisories'
import { commodityName } from '@/features/growers/market-prices'
import { hasText, t } from '@/texts'
import type { AlertRecord } from '../backend'
import { isInsect, pestUnwatched, pestV2, stageOfPest } from './pests'
import { irrigation, irrigationStopped, irrigationV2, postRainfall, rainfall, rainfallV2 } from './weather'
import { isReadable, placeAfter, textOf, valuesOf, type Say } from './wording'

const price: Say = (alert) => {
  const variety = alert.variety ? ' (__variety__)' : ''
  // The list is joined here because valuesOf passes on only strings and numbers, so inMarkets
  // would otherwise be lost. A record without markets gives an empty string.
  const markets = (alert.inMarkets ?? []).map(({ district, market }) => `${district} - ${market}`).join(', ')
  const comparator = String(alert.comparator ?? '').toLowerCase()
  // The comparator is lowercased to find its text: "GT" looks for alert_price_gt. Without such a
  // text the comparator itself shows, followed by the price.
  const known = `alert_price_${comparator}`
  const bound = hasText(known) ? t(known) : '__comparator__ Rs.__price__ __unit__'
  // The spread comes first so that the translated commodity and the lowercased comparator replace
  // the raw values of the record.
  return words(`__commodity__${variety} ${t('page_alert_price_reached')} ${bound} ${t('page_alert_in')} __markets__`, {
    ...valuesOf(alert),
    commodity: alert.commodity && commodityName(alert.commodity),
    comparator,
    markets,
    unit: t('page_alert_per_quintal'),
  })
}

/**
 * valuesOf drops objects, so the rule's name has to be handed over separately under the
 * placeholder's name.
 */
const rule: Say = (alert) =>
  words(`__rule__${placeAfter('page_alert_for')}`, { ...valuesOf(alert), rule: alert.rule?.name })

/**
 * This text marks its amount with %s, which words is not given a value for; it becomes a
 * placeholder first. Only the first %s is replaced.
 */
const paid: Say = (alert) => words(t('page_alert_bill_paid_online').replace('%s', '__amount__'), valuesOf(alert))

const article: Say = (alert) => words(`<b>${t('kirvo_new_article_release_text')}</b><br>__title__`, valuesOf(alert))

const report: Say = () =>
  words(
    `<b>${t('kirvo_weekly_report_available_click_to_view')}</b><br>${t('kirvo_weekly_report_available_portal_alert')}`,
    {},
  )

/**
 * Yields nothing when the message is missing or is a key without a text, and the card then has no
 * text.
 */
const message: Say = (alert) =>
  alert.message && isReadable(alert.message) ? words(t(alert.message), valuesOf(alert)) : undefined

const RAIN = '/alertsV2-icons/rainfall-icon.png'
const RADAR = '/alertsV2-icons/radar-icon.png'
const IRRIGATION = '/alertsV2-icons/irrigation-icon.png'
const PEST = '/alertsV2-icons/pest-icon.png'
const DISEASE = '/alertsV2-icons/disease-icon.png'
const CHILLING = '/dashboardIcons/22.svg'

interface Kind {
  picture?: string
  say: Say
}

/**
 * Keyed by the alert's type. An entry counts only for types that draw has not already settled, so
 * adding one for a type that alertSubject knows changes nothing. A new type without an entry still
 * shows its message, but no picture.
 */
const kinds: Record<string, Kind> = {
  RAINFALL_ALERT: { picture: RAIN, say: rainfall(true) },
  RAINFALL_ALERT_V2: { picture: RAIN, say: rainfallV2 },
  POST_RAINFALL_ALERT: { picture: RAIN, say: postRainfall },
  RADAR_ALERT: { picture: RADAR, say: textOf('page_alerts_radar_alert_label') },
  NOWCASTING_ALERT: { picture: RADAR, say: textOf('page_alerts_nowcasting_alert_label') },
  DISEASE_PREDICTION: { picture: '/pdd-default-icon.png', say: rule },
  RULE_EVALUATION: { picture: '/alarm-clock.svg', say: rule },
  BILL_GENERATED: { picture: '/receipt-generated.png', say: textOf('page_alert_bill_generated') },
  BILL_PAID: { picture: '/pay-success.png', say: paid },
  PAID_INVOICE_GENERATED: { picture: '/invoice.png', say: textOf('page_alert_bill_invoice_generated') },
  NEW_SATELLITE_IMAGE_AVAILABLE: {
    picture: '/alertsV2-icons/satellite-imagery-alert.png',
    say: textOf('satellite_imagery_new_image_alert_message'),
  },
  SMART_IRRIGATION: { picture: IRRIGATION, say: irrigation },
  SMART_IRRIGATION_V2: { picture: IRRIGATION, say: irrigationV2 },
  MOBITECH_SYSTEM_IRRIGATION_STOP_EVENT_ALERT: {
    picture: '/v2/activityImages/activity_v2_IRRIGATION.png',
    say: irrigationStopped,
  },
  NEW_KIRVO_ARTICLE: { picture: '/alertsV2-icons/kirvo-article-icon.png', say: article },
  PDD_THRESHOLD_ALERT: { picture: '/pest-pdd.png', say: stageOfPest },
  PDD_UNAPPLYING: { picture: '/pest-pdd.png', say: pestUnwatched },
  MANDI_PRICE_ALERT: { picture: '/rupee-color.png', say: price },
  WEEKLY_REPORT_GENERATED: { picture: '/alertsV2-icons/report-icon.png', say: report },
  CHILLING_HOURS_V2_ALERT: { picture: CHILLING, say: textOf('chilling_hours_v2_notification') },
  CHILLING_HOURS_V2_WEEKLY_ALERT: { picture: CHILLING, say: textOf('chilling_hours_v2_weekly_notification') },
  MANUAL_UNAPPLY_PEST_MODEL_ALERT: { picture: PEST, say: textOf('pest_model_manual_unapply_alert_label') },
  CROP_GROWTH_STAGE_UPDATE: { say: message },
}

export interface AlertCard {
  picture?: string
  text?: Advisory
  /** Where it was, unless the text says so. */
  place?: string
}

/**
 * The keys must match what alertSubject returns, since draw looks its result up here.
 */
const pictures = { pest: PEST, disease: DISEASE }

function draw(alert: AlertRecord, older: boolean): Omit<AlertCard, 'place'> {
  const { type = '' } = alert
  if (type === 'PEST_V2_ALERT') return { picture: isInsect(alert) ? PEST : DISEASE, text: pestV2(alert) }
  const subject = alertSubject(type)
  if (subject) return { picture: pictures[subject], text: alertAdvisory(type, alert, older) }
  // Has to stand before the lookup, because the table holds the capped wording of the same type.
  // The older page shows totalRain as the server sent it.
  if (older && type === 'RAINFALL_ALERT') return { picture: RAIN, text: rainfall(false)(alert) }
  // The type comes from the server, so only the table's own keys count; a plain lookup would also
  // find inherited names such as "constructor".
  const kind = Object.hasOwn(kinds, type) ? kinds[type] : undefined
  return { picture: kind?.picture, text: (kind?.say ?? message)(alert) }
}

/** What a card shows of an alert. The older page words some of them in its own way. */
export function cardOf(alert: AlertRecord, older = false): AlertCard {
  const card = draw(alert, older)
  // Looks at the template, not at the filled text, so it works only while placeholders are still
  // in it. The closing underscores matter: __plotSize__ does not count as naming the plot.
  const namesPlace = /__(plot|plotName|farm|farmName)__/.test(card.text?.text ?? '')
  // Missing names drop out together with their comma: "Plot 3" and "Farm A" give "Plot 3, Farm A",
  // a farm alone gives "Farm A", and neither gives an empty string.
  const place = [alert.plot?.name, alert.farm?.name].filter(Boolean).join(', ')
  return { ...card, place: namesPlace ? undefined : place }
}
