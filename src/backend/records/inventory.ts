import type { InventoryType, MeasurementStandard, MeasurementType, StockAmount, StockUnit } from '@/format'

export interface InventoryItemRecord {
  _id: string
  name: string
  type: InventoryType
  /** Of seeds and saplings. */
  crop?: { name: string; variety?: string }
}

export interface LotMeasurement {
  standard: MeasurementStandard
  type: MeasurementType
}

type PerUnit = Partial<Record<StockUnit, number>>

/** One purchase of an item. */
export interface StockLotRecord extends StockAmount {
  _id: string
  addedOn: Date
  /** What is left, in each unit of its kind. */
  quantity: PerUnit
  /** Of one such unit. */
  price: PerUnit
  /** The unit in which it was entered. */
  selectedUnit: StockUnit
  totalCost: number
  measurement: LotMeasurement
  available?: boolean
}

/** What there is of an item by weight, or by volume. */
export interface StockGroupRecord {
  combinedGroup: { itemId: string; type: MeasurementType }
  item: InventoryItemRecord
  stocks: StockLotRecord[]
}

/** Something came into the store, or was taken out of it. */
export interface StockTransactionRecord {
  type: 'STOCK_ADD' | 'STOCK_DEDUCT'
  /** "ACTIVITY" if an entry of the farm diary did it. */
  action: string
  activityId?: string
  createdOn: Date
  stockInvolved: StockAmount[]
}

export type StockStatus = 'ALL' | 'AVAILABLE' | 'UNAVAILABLE'

export interface InventoryMethods {
  getInventoryItems(type?: InventoryType): InventoryItemRecord[]
  getInventoryStock(types: InventoryType[], status?: StockStatus): StockGroupRecord[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends InventoryMethods {}
}
