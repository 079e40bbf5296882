/*
 * Types the inventory calls to the backend and adds them to the RemoteMethods that the shared call
 * module declares. It holds types alone and leaves nothing at run time.
 */
import type { InventoryType, MeasurementType, StockUnit } from '@/format'
import type { InventoryItemRecord, LotMeasurement, StockLotRecord, StockTransactionRecord } from '@/backend'

/** Something that was bought. */
export interface NewItem {
  addedOn: Date
  name: string
  type: InventoryType
  measurement: LotMeasurement
  /** Amounts go out as they were typed. */
  lot: { quantity: string; unit: StockUnit; cost: string; available: true }
  crop?: { name: string; variety: string }
}

export interface ItemForEdit extends Pick<InventoryItemRecord, '_id' | 'name' | 'type'> {
  /** Those that no activity has used. */
  stocks: StockLotRecord[]
}

/**
 * Unlike the lot of a new item, the amounts here are numbers, and the quantity is meant in
 * selectedUnit.
 */
export interface LotChange {
  id: string
  quantity: number
  selectedUnit: StockUnit
  totalCost: number
  measurement: LotMeasurement
}

export interface FarmInventoryMethods {
  createInventory(item: NewItem): string
  getInventoryItemForEdit(itemId: string, type: MeasurementType): ItemForEdit | undefined
  updateInventory(change: { id: string; name: string; stocks: LotChange[] }): unknown
  getItemDetails(itemId: string): InventoryItemRecord | undefined
  getStockDetails(itemId: string, type: MeasurementType): StockLotRecord[] | undefined
  getTransactionDetails(itemId: string, type: MeasurementType): StockTransactionRecord[] | undefined
}

/**
 * Declaration merging: the interface is empty because it takes over all its methods by extending,
 * so a method added above is known here at once.
 */
declare module '@/backend/call' {
  interface RemoteMethods extends FarmInventoryMethods {}
}
