import type { MeasurementStandard, MeasurementType, StockUnit } from '@/format'

export type ActivityType =
  | 'IRRIGATION'
  | 'SPRAY'
  | 'FERTIGATION'
  | 'WEEDING'
  | 'SCOUTING'
  | 'PLOUGHING'
  | 'PRUNING'
  | 'SOWING'
  | 'TRANSPLANTATION'
  | 'MULCHING'
  | 'HARVEST'
  | 'CROP_SALE'
  | 'MACHINE_PURCHASE'
  | 'NEW_ACTIVITY'
  | 'SEED_PURCHASE'
  | 'NURSERY_PURCHASE'

export type TransactionType = 'EXPENSE' | 'REVENUE'
export type CostDivision = 'EQUALLY' | 'PLOT_SIZE'

/** Either one entry with a number, as typed, and the cost of each, or named ones with a cost each. */
export interface WorkRecord {
  name?: string
  number?: string
  cost: number
}

export interface LabourDetails {
  isAdvanced: boolean
  labours: WorkRecord[]
  totalCost?: number
}

export interface MachineDetails {
  isAdvanced: boolean
  machines: WorkRecord[]
  totalCost?: number
}

export interface NamedCost {
  name: string
  cost: number
}

export interface OtherExpenseDetails {
  otherExpenses: NamedCost[]
  totalCost?: number
}

export interface FuelExpenseDetails {
  totalCost: number
}

/** What an activity took out of one lot. */
export interface LotDraw {
  stockId: string
  quantity: number
  unit: StockUnit
  cost: number
  /** The activity had already drawn on the lot when it was last saved. */
  wasPresent?: boolean
  /** Added by the backend: the price of one unit, and the amount drawn, in every unit of its kind. */
  price?: Partial<Record<StockUnit, number>>
  quantityMap?: Partial<Record<StockUnit, number>>
}

/** An item out of the stock. */
export interface UsedStock {
  name: string
  measurement: MeasurementType
  itemId: string
  quantity: number
  unit: StockUnit
  stocksInvolved: LotDraw[]
  cost: number
  isNew?: undefined
}

/** An item that never was in the stock, with a cost of its own. */
export interface UsedNewItem {
  name: string
  cost: number
  quantity: number
  unit: StockUnit
  measurement: { standard: MeasurementStandard; type: MeasurementType }
  isNew: true
  stocksInvolved?: undefined
}

export type UsedItem = UsedStock | UsedNewItem

export interface FertilizerDetails {
  fertilizers: UsedItem[]
  totalCost: number
}

export interface SprayDetails {
  sprays: UsedItem[]
  totalCost: number
}

/** None of either stands for 0. */
export interface ActivityDuration {
  hour?: number
  minutes?: number
}

export interface Observation {
  observation: string
  /** Addresses of photos. */
  attachments?: string[]
}

/** An entry of the farm diary: one activity on one or more plots, or a machine for the whole farm. */
export interface ActivityRecord {
  type: ActivityType
  /** Midnight of the day. */
  activityDate: Date
  activityTotal: number
  transactionType: TransactionType
  /** Where the entry was begun: a plot's id or "DIRECT". */
  plotId: string
  plotIds: string[]
  costDivision: CostDivision
  currency?: string
  measurementStandard?: MeasurementStandard
  version?: number

  labourDetails?: LabourDetails
  machineDetails?: MachineDetails
  otherExpenseDetails?: OtherExpenseDetails
  fuelExpenseDetails?: FuelExpenseDetails
  fertilizerDetails?: FertilizerDetails
  sprayDetails?: SprayDetails

  fertigationDuration?: ActivityDuration
  irrigationDuration?: ActivityDuration
  /** Litres for each plant. */
  waterQuantity?: number
  waterCost?: number
  mulchCost?: number
  observations?: Observation[]
  /** Photos that this edit takes away. */
  deletedAttachments?: string[]
  estimatedHarvestDate?: Date
  harvestQuantity?: number
  harvestUnit?: string
  soldQuantity?: { quantity: number; unit: string }
  sellingPriceBreakdown?: { price: number; unit: string }
  /** Before the fees. */
  sellingPrice?: number
  agentFee?: number
  transportationCharges?: number
  machinePurchasedName?: string
  machinePurchasedCost?: number
  /** Bought for the whole farm. */
  farmLevelActivity?: true
  incomeName?: string
  incomeAmount?: number

  crop?: string
  variety?: string
  seedQuantity?: number
  seedQuantityUnit?: string
  seedTotalCost?: number
  expectedYield?: number
  expectedYieldUnit?: string
}

/** One plot's part of an entry: its total and its part of each cost. */
export type ActivityShare = Pick<ActivityRecord, 'activityTotal'> & Partial<ActivityRecord>

/** An entry as the backend returns it. */
export interface StoredActivity extends ActivityRecord {
  _id: string
  creatorName?: string
  /** By plot id. */
  plotSpecificData?: Record<string, ActivityShare>
}
