import dayjs from 'dayjs'
import type { SensorCode } from '@/backend'
import { afterNumber, formatAs, getSensorName, minute, roundOfOrHyphen, type DateLike } from '@/format'
import { t } from '@/texts'
import { shownRain, shownUnit } from '.'

interface SensorConfig {
  /** Text keys, as the question and the answer. */
  label: string
  detailsPageLabel?: string
  trendsPageLabel?: string
  icon: string
  /** Names the help that staff wrote. */
  tooltipIdentifier: string
  infoQuestion?: string
  infoAnswer?: string
}

/** Everything one can measure or derive on a plot, as the cards and the details page name it. */
export const sensorConfig = {
  TC: {
    label: 'page_dashboard_temperature',
    icon: '/dashboardIcons/temp.svg',
    tooltipIdentifier: 'Temperature',
    infoQuestion: 'page_dashboard_what_is_tc',
    infoAnswer: 'page_dashboard_temprature_para',
  },
  HUM: {
    label: 'page_dashboard_humidity',
    icon: '/dashboardIcons/9.svg',
    tooltipIdentifier: 'Humidity',
    infoQuestion: 'page_dashboard_what_is_hum',
    infoAnswer: 'page_dashboard_hum_para',
  },
  SOILTC: {
    label: 'page_dashboard_soil_temp',
    icon: '/dashboardIcons/12.svg',
    tooltipIdentifier: 'Soil Temperature',
  },
  SOIL_B: {
    label: 'page_dashboard_soil_moist',
    detailsPageLabel: 'page_analyticsDashboardV3_soil_moisture_l1',
    trendsPageLabel: 'soil_moisture',
    icon: '/dashboardIcons/5.svg',
    tooltipIdentifier: 'Soil Moisture',
  },
  SOIL_C: {
    label: 'page_dashboard_soil_moist',
    detailsPageLabel: 'page_analyticsDashboardV3_soil_moisture_l2',
    icon: '/dashboardIcons/5.svg',
    tooltipIdentifier: 'Soil Moisture',
  },
  LW: {
    label: 'page_plot_leaf_wetness',
    icon: '/dashboardIcons/7.svg',
    tooltipIdentifier: 'Leaf Wetness',
    infoQuestion: 'page_dashboard_what_is_lw',
    infoAnswer: 'page_dashboard_leafwetness_para',
  },
  PLV2: {
    label: 'page_dashboard_rainfall_last_synced',
    icon: '/dashboardIcons/11.svg',
    tooltipIdentifier: 'Rainfall',
  },
  ANE: {
    label: 'page_dashboard_wind_speed_and_direction',
    icon: '/dashboardIcons/13.svg',
    tooltipIdentifier: 'Wind Speed',
    infoQuestion: 'page_dashboard_what_is_wind_speed',
    infoAnswer: 'page_dashboard_windspeed_para',
  },
  LUX: {
    label: 'page_dashboard_lux',
    icon: '/dashboardIcons/18.svg',
    tooltipIdentifier: 'Lux',
    infoQuestion: 'page_dashboard_what_is_lux',
    infoAnswer: 'page_dashboard_lux_para',
  },
  LDR: {
    label: 'page_dashboard_solar_intensity',
    icon: '/dashboardIcons/21.svg',
    tooltipIdentifier: 'Solar Intensity',
  },
  PRES: {
    label: 'page_dashboard_air_press',
    icon: '/dashboardIcons/6.svg',
    tooltipIdentifier: 'Air Pressure',
  },
  VPD: {
    label: 'page_analyticsDashboard_vpd_heading',
    icon: '/dashboardIcons/10.svg',
    tooltipIdentifier: 'Vapour Pressure Deficit',
    infoQuestion: 'page_dashboard_what_is_vpd',
    infoAnswer: 'page_dashboard_vpd_para',
  },
  ETO: {
    label: 'page_dashboard_V3_crop_evapotranspiration',
    icon: '/dashboardIcons/4.svg',
    tooltipIdentifier: "Today's Crop Evapotranspiration",
    infoQuestion: 'page_dashboard_what_is_eto',
    infoAnswer: 'page_dashboard_eto_para',
  },
  CH: {
    label: 'page_dashboard_chilling_hours_label',
    icon: '/dashboardIcons/22.svg',
    tooltipIdentifier: 'Chilling Hours',
  },
} satisfies Partial<Record<SensorCode, SensorConfig>> as Partial<Record<SensorCode, SensorConfig>>

/** Names one of the two depths of soil moisture too. */
export const detailsLabel = (code: SensorCode) =>
  sensorConfig[code]?.detailsPageLabel ?? sensorConfig[code]?.label ?? getSensorName(code)

/** What the details page of a sensor is about: that of the upper soil shows both depths. */
export const trendsLabel = (code: SensorCode) => sensorConfig[code]?.trendsPageLabel ?? detailsLabel(code)

const RAIN: SensorCode[] = ['PLV1', 'PLV2', 'PLV3']
export const isRain = (code: SensorCode) => RAIN.includes(code)

/** What follows a number of this sensor, with its blank. */
export const getUnit = (code: SensorCode) => afterNumber(shownUnit(code))

/** A reading's number with two decimals, rain in the customer's unit; "-" without one. */
export const formatNumber = (value: unknown, code: SensorCode) =>
  roundOfOrHyphen(isRain(code) ? shownRain(value) : value)

/** The same with its unit. */
export function formatValue(value: unknown, code: SensorCode): string {
  const number = formatNumber(value, code)
  return number === '-' ? number : number + getUnit(code)
}

/** When a reading was taken: "Today, 3:05 PM", or its date. */
export function readingDate(date?: DateLike | null, now: DateLike = minute.value): string {
  if (!date) return '-'
  const isDay = (daysAgo: number) => dayjs(now).subtract(daysAgo, 'day').isSame(date, 'day')
  const day = isDay(0) ? 'today' : isDay(1) ? 'page_dashboard_v3_yesterday_label' : undefined
  return (day ? `${t(day)}, ${formatAs('h:mm A', date) ?? '-'}` : formatAs('DD MMM YYYY, hh:mm A', date)) ?? '-'
}
