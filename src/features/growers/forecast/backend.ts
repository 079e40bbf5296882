export interface WeatherCondition {
  /** Address of a picture. */
  icon?: string
  /** In words, as the weather service says it. */
  text?: string
}

export interface ForecastHourRecord {
  /** "YYYY-MM-DD HH:mm" on the farm's clock. */
  time: string
  temp_c?: number
  humidity?: number
  cloud?: number
  /** % */
  chance_of_rain?: number
  /** mm expected; decides on the chance of rain where it is present. */
  chance_of_rain_derived?: number | null
  precip_mm?: number
  precip_in?: number
  wind_kph?: number
  /** One of sixteen points of the compass. */
  wind_dir?: string
  wind_degree?: number
  pressure_mb?: number
  /** Rain is on its way: the weather service or a radar sees it. */
  nowcasting_forecast?: boolean
  radar_forecast?: boolean
}

export interface ForecastDayRecord {
  date: string
  day: {
    condition?: WeatherCondition
    avgtemp_c?: number
    mintemp_c?: number
    maxtemp_c?: number
    avghumidity?: number
    minHumidity?: number
    maxHumidity?: number
    chance_of_rain?: number
    chance_of_rain_derived?: number | null
    totalprecip_mm?: number
    totalprecip_in?: number
    maxwind_kph?: number
  }
  /** Hours to come, earliest first. */
  hour?: ForecastHourRecord[]
}

export type FileType = 'xlsx' | 'csv'
export type ForecastPeriod = 'hourly' | 'daily'

export interface ForecastMethods {
  /** Today comes first. */
  getPlotForeCastData(plotId: string):
    | {
        data?: {
          forecast?: { forecastday?: Partial<ForecastDayRecord>[] }
          /** Whether spray hours and vapour pressure deficit are known for the plot. */
          calculatedDeltaT?: boolean
          calculatedVPD?: boolean
        }
      }
    | undefined
  /** Mails a spreadsheet to the user. */
  exportDailyForecastData(plotId: string, fileType: FileType, period: ForecastPeriod): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends ForecastMethods {}
}
