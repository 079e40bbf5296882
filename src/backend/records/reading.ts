export interface Reading<Value = number> {
  value: Value
  datetime: Date
}

/** How many days back from now, or "CUSTOM"; with a range the backend goes by that. */
export type AnalyticsDays = number | string | null

export interface VpdReport {
  actualVPD?: { vpd: number; createdOn: Date }
  /** Hour by hour; `time` as "YYYY-MM-DD HH:mm" on the farm's clock. */
  forecastedVPD?: { vpd: { time: string; showTime?: string; vpd: number }[] }
}

/** Today comes first. */
export interface EtoForecastDay {
  date: string
  evapoTranspiration?: number
}

export interface ChillingHoursSummary {
  total?: number
  requiredChillingHours?: number
  utahModel?: { current?: number; cumulative?: number }
  dynamicModel?: { current?: number; cumulative?: number }
  createdOn?: Date
  silverTipStart?: Date
  silverTipEnd?: Date
  chillingHoursCalculating?: boolean
}
