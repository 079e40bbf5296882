import { words } from '@/features/growers/advisories'
import { roundOf, rainfallAmountLabel, rainUnitKey } from '@/format'
import { t, type Params } from '@/texts'
import { rainfallUnit, shownRain } from '@/ui/readings'
import type { PlannerActivity } from '../backend'
import { adviceOf, type Wording } from './wording'

const TEXT = 'page_crop_planner_timeline_dynamic_card_'

/** What a card of rain to come is called, and where its entries say what they know. */
export interface ForecastLook {
  heading: string
  name: string
  tone: 'rain' | 'storm'
  icon: string
  wording(entry: PlannerActivity, capsRain: boolean): Wording
}

/** Messages about rain name their amount in the unit that their key ends in. */
function chance(said?: { message?: string; messageOptions?: Params } | null, caps = false) {
  const { message = '', messageOptions } = said ?? {}
  const amount = messageOptions?.totalRain
  const totalRain =
    caps && amount !== undefined && amount !== null
      ? rainfallAmountLabel(String(amount), message.includes('inches') ? 'INCHES' : 'MM')
      : amount
  return adviceOf(message, { ...messageOptions, totalRain })
}

const rain = {
  heading: `${TEXT}chance_of_rainfall_header`,
  name: `${TEXT}chance_of_rainfall_sub_header`,
  tone: 'rain',
  icon: '/activity-rain-icon.svg',
} as const

const storm = (source: 'radar' | 'nowcasting') =>
  ({
    heading: `${TEXT}${source}_forecast_header`,
    name: `${TEXT}${source}_forecast_sub_header`,
    tone: 'storm',
    icon: '/alertsV2-icons/radar-icon.png',
  }) as const

const window = (key: string, times?: { startTime?: string; endTime?: string } | null) =>
  words(t(key), { startTime: times?.startTime, endTime: times?.endTime })

export const forecasts: Record<string, ForecastLook> = {
  RAINFALL_CHANCE: { ...rain, wording: ({ rainfallChanceData }, caps) => chance(rainfallChanceData, caps) },
  RAINFALL_CHANCE_V2: { ...rain, wording: ({ rainfallChanceDataV2 }) => chance(rainfallChanceDataV2) },
  RADAR_FORECAST: {
    ...storm('radar'),
    wording: ({ radarForecastData }) => window(`${TEXT}actual_radar_forecast_details`, radarForecastData),
  },
  NOWCASTING_ALERT: {
    ...storm('nowcasting'),
    wording: ({ nowcastingForecastData }) =>
      window(`${TEXT}actual_nowcasting_forecast_details`, nowcastingForecastData),
  },
}

const inRegion = /^action_notification_rain_fall_notification_(medium|high)_chance_of_rain_(after|between)$/
const withAmount = /^common_notification_(medium|high)_chance_of_rain_(after|between)$/

/** What to mind when much rain is likely; the first planner knows only the messages about the region. */
export function rainCaution(message = '', isFirst = false): string | undefined {
  const likely = (inRegion.exec(message) ?? (isFirst ? null : withAmount.exec(message)))?.[1]
  return likely && `${TEXT}caution_details_${likely === 'high' ? 'three' : 'two'}`
}

/** The heading tells how much has fallen, or what to do after it. */
export const rainHeading = ({ ACTIVITY_TYPE, postRainfallAlertData, totalRain }: PlannerActivity): Wording =>
  ACTIVITY_TYPE === 'POST_RAINFALL_ALERT'
    ? adviceOf(postRainfallAlertData?.message, postRainfallAlertData?.messageOptions)
    : {
        text: t(`${TEXT}actual_rainfall_header`),
        params: { totalRain: roundOf(shownRain(totalRain)), measurementUnit: t(rainUnitKey(rainfallUnit.value)) },
      }
