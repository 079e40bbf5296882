import type { ObjectId } from '@/backend'
import type { RainfallUnit } from '@/format'
import type { LocaleDocument, Params } from '@/texts'
import type { AdvisoryRecord } from '@/features/growers/advisories'

/** The stored file of a weekly report. */
export interface StoredReport {
  Location?: string
}

/** Something that the service tells a user. Which of the fields there are depends on the type. */
export interface AlertRecord extends AdvisoryRecord {
  _id: string | ObjectId
  type: string
  read?: boolean
  datetime: Date
  /** A text key, or with `withIrrigationFramework` one of the irrigation service's texts. */
  message?: string
  messageOptions?: Params & { alertMessage?: string; totalRain?: string | number }
  /** In finished words. */
  renderingMessage?: string
  plot?: { _id?: string; name?: string; internationalization?: { rainfallMeasurementUnit?: RainfallUnit } }
  farm?: { name?: string }
  withIrrigationFramework?: boolean
  option?: string
  options?: string
  cropwater?: string | number
  plotSize?: number
  amountOfWater?: number
  hours?: string | number
  minute?: string | number
  second?: string | number
  totalChillingHours?: number
  status?: string | number
  totalPDD?: number
  threshold?: string
  pestName?: string
  /** Why the irrigation controller has stopped. */
  offBy?: string
  amount?: string
  commodity?: string
  variety?: string
  comparator?: string
  price?: string | number
  inMarkets?: { district: string; market: string }[]
  title?: string
  article?: string
  rule?: { name?: string }
  imageData?: { data?: { gisHealthImageId?: string } }
  awsResponse?: StoredReport
  messageToSend?: string
  pestIdentifier?: string
  pestType?: string
  /** On the first alert of a page only: names of the pests that the page speaks of. */
  pestV2Localization?: LocaleDocument[]
}

export interface AlertMethods {
  /** Ten alerts a page, newest first. */
  alertsWithLimitData(page: number, all: true): AlertRecord[]
  markasread(id: AlertRecord['_id']): unknown
  markAllAsRead(): unknown
  markAllAsSeen(): unknown
  /** An address at which the report can be read for a while. */
  getWeeklyReportAwsSignedURL(report?: StoredReport): string | undefined
}

export const KINDS_OF_ACTION = [
  'page_take_action_predefined_irrigation',
  'page_take_action_predefined_fertigation',
  'page_take_action_predefined_spray',
  'page_take_action_predefined_other',
] as const
/** Text key and picture name at once. */
export type KindOfAction = (typeof KINDS_OF_ACTION)[number]

export interface NewAction {
  /** In the grower's own words. */
  action: string
  createdOn: Date
  farm: string
  plot: string
  selectedAction: KindOfAction
  sensor?: string
  activeCropId?: string
  activeCropName?: string
  startTime?: Date
  endTime?: Date
}

export interface ActionRecord extends Omit<NewAction, 'selectedAction'> {
  _id: string
  creator: string
  selectedAction?: string
  deltaTObj?: { deltaT?: number; isSprayable?: boolean }
  /** Raw readings of that time. */
  weatherDetails?: { SOIL_B?: number; SOIL_C?: number }
}

export interface ActionPlot {
  _id: string
  name: string
  sensorId?: string
  activeCropId?: string
  activeCropName?: string
  gdd?: number
}

export interface ActionFarm {
  _id: string
  name: string
  plots: ActionPlot[]
}

export interface ActionMethods {
  getAllFarmforAction(): ActionFarm[]
  saveTakeAction(action: NewAction, gdd?: number): unknown
}

type Named = { _id: string; name: string }

export interface ActionPublications {
  /** The newest actions, with the names of their farms, plots and people. */
  actions(limit: number): {
    actions: ActionRecord
    farm: Named
    plot: Named
    users: { _id: string; profile?: { name?: string; imageUrl?: string } }
  }
}

declare module '@/backend/call' {
  interface RemoteMethods extends AlertMethods, ActionMethods {}
  interface Publications extends ActionPublications {}
}
