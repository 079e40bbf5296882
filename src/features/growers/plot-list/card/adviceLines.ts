/*
 * Turns the items of a plot into at most three lines of text with params. `adviceLines` picks the
 * framework; each of the two walks the items, makes messages into lines, keeps the planner's
 * activities aside and appends the planned ones last, so that these are the first to be cut. Texts
 * are looked up here, but most params are only handed on, to be filled in when the line is drawn.
 */
import { rainfallAmountLabel } from '@/format'
import { cropPlannerLocalization, getLanguage, localizeDynamically, t, tCrop, type Params } from '@/texts'
import { rainfallUnit, shownRain, shownUnit } from '@/ui/readings'
import type { ActionableItem, PlannerActivityItem } from '../backend'
import { advisesByV2 } from '../generation'

/** For `<MarkedText>`: what is put in stays what it is. */
export interface AdviceLine {
  text: string
  params?: Params
}

const MOST = 3

const rainUnit = () => shownUnit('PLV1')
/**
 * Inches get two decimals, so 25.4 mm reads "1.00"; millimetres stay as they came, and a missing
 * amount becomes an empty text.
 */
const rainAmount = (mm: unknown) =>
  rainfallUnit.value === 'INCHES' ? (shownRain(mm)?.toFixed(2) ?? '') : String(mm ?? '')

/**
 * For these types the fixed text wins over the item's own message, in both frameworks.
 */
const GENERIC: Record<string, string> = {
  NOWCASTING_ALERT: 'plot_actionable_items_nowcasting_forecast_generic_label',
  RADAR_FORECAST: 'plot_actionable_items_radar_forecast_generic_label',
}

/**
 * A key without a text gives an empty line, not undefined, so callers that want no empty lines
 * must check `text`.
 */
const look = (key: string | undefined, params?: Params): AdviceLine => ({ text: t(key) ?? '', params })

/** Activities that come from the weather or from risks. */
function dynamicActivity(activity: PlannerActivityItem): AdviceLine | undefined {
  // A type that matches nothing here gives undefined, which the callers turn into no line at all.
  const { ACTIVITY_TYPE: type = '', rainfallChanceDataV2: rain } = activity
  if (GENERIC[type]) return look(GENERIC[type])
  if (type === 'INITIAL_NDVI_LOCATION_TRIGGER')
    return look('page_plot_select_notification_planner_activity_initial_ndvi_setup_trigger')
  if (type === 'RAINFALL_CHANCE_V2' && rain) return look(rain.message, rain.messageOptions)
}

/** A placeholder is filled where it stands first; an option that is 0 or empty leaves nothing there. */
function fillFirst(text: string, options: Record<string, unknown>): AdviceLine {
  const params: Params = {}
  for (const [name, value] of Object.entries(options)) {
    // A string pattern replaces only the first match. "Up to __totalRain__, then __totalRain__"
    // becomes "Up to __totalRainFirst__, then __totalRain__", and the param `totalRain` puts the
    // second placeholder back unchanged.
    text = text.replace(`__${name}__`, `__${name}First__`)
    params[`${name}First`] = value ? String(value) : ''
    params[name] = `__${name}__`
  }
  return { text, params }
}

function message({ type, message: key = '', messageOptions = {}, withIrrigationFramework }: ActionableItem) {
  // This text comes back with its options already worked in, so it carries no params.
  if (withIrrigationFramework) return { text: localizeDynamically(key, messageOptions) }
  // The copy matters: the items are drawn again and again, and changing their own options would
  // convert the rain twice.
  const options: Record<string, unknown> = { ...messageOptions }
  if (type === 'RAINFALL') {
    options.measurementUnit = rainUnit()
    // Adding a value that was not sent would blank its placeholder instead of leaving it.
    if ('value' in options) options.value = rainAmount(options.value)
  }
  if (type === 'CHANCE_OF_RAINFALL' && 'totalRain' in options)
    options.totalRain = rainfallAmountLabel(options.totalRain as string)
  return fillFirst(t(GENERIC[type] ?? key), options)
}

/** First crop framework: messages first, then risks, then what the calendar plans. */
export function dynamicLabel(items: readonly ActionableItem[] = []): AdviceLine[] {
  const lines: AdviceLine[] = []
  let planner: readonly PlannerActivityItem[] = []
  for (const item of items) {
    if (item.type === 'PLANNER_ACTIVITIES') planner = item.plannerData ?? []
    else if (lines.length < MOST) lines.push(message(item))
    else break
  }
  const risks = planner.flatMap((activity) =>
    /^(PEST|DISEASE)_PREDICTION$/.test(activity.ACTIVITY_TYPE ?? '')
      ? look(activity.identifier && `planner_${activity.identifier}`)
      : (dynamicActivity(activity) ?? []),
  )
  // Dynamic activities are left out because the risks above have dealt with them.
  const planned = planner.flatMap(({ isDynamicActivity, ACTIVITY_NAME }) =>
    isDynamicActivity || !ACTIVITY_NAME ? [] : { text: cropPlannerLocalization(ACTIVITY_NAME) },
  )
  return [...lines, ...risks, ...planned].slice(0, MOST)
}

function pestName({ ACTIVITY_TYPE, data }: PlannerActivityItem): AdviceLine | undefined {
  const name = data?.pestName
  if (ACTIVITY_TYPE !== 'PEST_PREDICTION_V2' || !name) return undefined
  // A name by language falls back to English, then to an empty text.
  return { text: typeof name === 'string' ? name : (name[getLanguage()] ?? name.en ?? '') }
}

function messageV2({ type, message: key, plannerData }: ActionableItem): AdviceLine | undefined {
  // Only the first entry counts for a message; without one, the lookups below find no key.
  const details = plannerData?.[0] ?? {}
  const chance = details.rainfallChanceData
  switch (type) {
    case 'IRRIGATION': {
      const { message, amountOfWater, plotSize, minute, hours, second } = details.data ?? {}
      // The empty names blank their placeholders, should the text have any.
      return look(message, { amountOfWater, plotSize, minute, hours, second, plotName: '', farmName: '' })
    }
    case 'RAINFALL':
      return look(details.message, {
        measurementUnit: rainUnit(),
        time: details.time,
        value: rainAmount(details.totalRain),
      })
    case 'CHANCE_OF_RAINFALL': {
      const { totalRain, ...others } = chance?.messageOptions ?? {}
      // An amount that was not sent stays undefined and never reaches the label.
      const amount = totalRain === undefined ? undefined : rainfallAmountLabel(totalRain)
      return look(chance?.message, { ...others, totalRain: amount })
    }
    case 'CHANCE_OF_RAINFALL_V2':
      return look(details.rainfallChanceDataV2?.message, details.rainfallChanceDataV2?.messageOptions)
    case 'POST_RAINFALL_ALERT':
      return look(details.postRainfallAlertData?.message, details.postRainfallAlertData?.messageOptions)
    default:
      return look(GENERIC[type] ?? key)
  }
}

/** Second crop framework: the items' own order, then what the calendar plans. */
export function dynamicLabelV2(items: readonly ActionableItem[] = []): AdviceLine[] {
  const lines: AdviceLine[] = []
  let planner: readonly PlannerActivityItem[] = []
  for (const item of items) {
    if (item.type === 'PLANNER_ACTIVITIES' || item.type === 'PEST_PREDICTION_V2') {
      // Lines add up over several such items, but only the last one's activities are kept for the
      // planned part.
      planner = item.plannerData ?? []
      // No limit is checked here, so the lines may exceed three until the final slice.
      lines.push(...planner.flatMap((activity) => pestName(activity) ?? dynamicActivity(activity) ?? []))
    } else {
      // Stopping also skips later planner items, which changes nothing, as the slice would cut
      // them.
      if (lines.length >= MOST) break
      const line = messageV2(item)
      if (line?.text) lines.push(line)
    }
  }
  const planned = planner.flatMap(({ isDynamicActivity, ACTIVITY_NAME }) =>
    isDynamicActivity || !ACTIVITY_NAME ? [] : { text: tCrop(ACTIVITY_NAME) },
  )
  return [...lines, ...planned].slice(0, MOST)
}

/** At most three things that the grower should know or do today. */
export const adviceLines = (items?: readonly ActionableItem[]): AdviceLine[] =>
  advisesByV2() ? dynamicLabelV2(items) : dynamicLabel(items)
