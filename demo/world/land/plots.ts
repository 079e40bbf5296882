import type { DripDetails, PlotRecord, User } from '../../../src/backend/records'
import { Table } from '../table'
import type { FarmRow } from './farms'
import type { PlaceName } from './places'
import { soilOf } from './soils'

/** What is stored of a plot. Its crop and devices lie in tables of their own; `plotRecord` puts them together. */
export interface PlotRow {
  _id: string
  name: string
  farmId: string
  customer: string
  place: PlaceName
  plotSize: number
  isActive: boolean
  /** When it was last set aside. */
  deactivatedOn?: Date
  cultivationType: NonNullable<PlotRecord['cultivationType']>
  soil?: NonNullable<PlotRecord['soil']>
  /** None until somebody says where the plot lies. */
  latitude?: number
  longnitude?: number
  sensorId: string
  activeCropId?: string
  gdd?: PlotRecord['gdd']
  KC?: { value: number | string }
  dripDetails?: DripDetails
  dripTime?: number
  masterPlotId?: string
  forecast: { primary?: string }
  properties: { forcastedRainFallThreshould?: number }
  /** Inches below ground of the two soil sensors. */
  sensorDepth?: { primary: number; secondary: number }
  /** Ids of users of other customers who may look at it. */
  sharedWith: string[]
  /** Ids of users who keep it among their favourites. */
  favouriteOf: string[]
  /** Tension (cb) at which its ground is dry, whatever anybody enters as its soil. */
  dryPoint: number
  /** Days for which nobody has irrigated. */
  dryFor: number
  /** Hours since the irrigation advice was last worked out. */
  adviceAge: number
}

export const plots = new Table<PlotRow>('plots')

/** How large deleted plots were: their neighbours' parts of common work go by it. */
export const sizesGone = new Table<Pick<PlotRow, '_id' | 'plotSize'>>('sizesGone')

/** Whether the user sees every plot of the customer: its administrators do, and staff who stepped into it. */
export const isFullMember = (user: User, customer: string) =>
  user.customer === customer && !['FARM_VIEWER', 'FARM_MANAGER'].includes(user.user_role ?? '')

type NewPlot = Pick<PlotRow, '_id' | 'name' | 'place' | 'plotSize'> & Partial<PlotRow>

export const insertPlot = ({ _id: farmId, customer }: FarmRow, plot: NewPlot) =>
  plots.insert({
    farmId,
    customer,
    isActive: true,
    cultivationType: 'OPEN_CULTIVATION',
    sensorId: `telemetry-${plot._id}`,
    forecast: { primary: 'DEFAULT' },
    properties: { forcastedRainFallThreshould: 5 },
    sharedWith: [],
    favouriteOf: [],
    dryPoint: soilOf(plot.soil?.identifier).dryAt,
    dryFor: 0,
    adviceAge: 1,
    ...plot,
  })
