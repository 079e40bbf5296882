import type { ActivityRecord, ActivityType, CostDivision, StoredActivity, TransactionType, UsedItem } from '@/backend'
import { given, today, type MeasurementStandard } from '@/format'
import { standardOf } from '@/format/stockUnits'
import { sameDay } from '@/ui/dates/days'
import { blocksOf, type CostBlock, type StockBlock } from './activityTypes'
import { activityTotal } from './activityTotal'
import { feeFault, harvestUnits, priceUnits, sellingPrice } from './sale'

/** A photo of an observation: stored already, or still to be. */
export interface Photo {
  address?: string
  /** On the phone, until it is stored. */
  file?: File
}

/** An entry while it is written. What one types stays text until it is sent. */
export interface Draft {
  type: ActivityType
  transactionType: TransactionType
  plotId: string
  plotIds: string[]
  costDivision: CostDivision
  date: Date
  harvestDate: Date
  isForFarm: boolean
  currency?: string
  measurementStandard?: MeasurementStandard

  name: string
  /** The cost of water or mulch, the price of a machine, what a new activity cost or brought in. */
  amount: string
  waterQuantity: string
  hour: string
  minutes: string
  quantity: string
  unit: string
  price: string
  priceUnit: string
  agentFee: string
  transportationCharges: string
  fuelCost: string
  observation: string
  photos: Photo[]
  removedPhotos: string[]

  blocks: Partial<Pick<ActivityRecord, CostBlock | StockBlock>>
}

type Typed = Partial<Draft>
type Own = Partial<ActivityRecord>

const number = (text: string) => (text.trim() ? Number(text) : undefined)
const text = (value: number | string | undefined) => String(value ?? '')
const duration = ({ hour, minutes }: Draft) =>
  given({ hour: Number(hour) || undefined, minutes: Number(minutes) || undefined })
const time = ({ hour = 0, minutes = 0 }: { hour?: number; minutes?: number } = {}): Typed => ({
  hour: text(hour),
  minutes: text(minutes),
})

const saleOf = ({ quantity, unit, price, priceUnit }: Draft) => ({
  quantity: Number(quantity),
  unit,
  price: Number(price),
  priceUnit: unit === 'KILO_GRAM' ? unit : priceUnit,
})

function sold(draft: Draft): Own {
  const sale = saleOf(draft)
  return {
    soldQuantity: { quantity: sale.quantity, unit: sale.unit },
    sellingPriceBreakdown: { price: sale.price, unit: sale.priceUnit },
    sellingPrice: sellingPrice(sale, standardOf(draft.measurementStandard)),
    ...given({ agentFee: number(draft.agentFee), transportationCharges: number(draft.transportationCharges) }),
  }
}

function observed({ observation, photos, removedPhotos }: Draft): Own {
  const attachments = [...new Set(photos.flatMap(({ address }) => address ?? []))]
  return {
    observations: [{ observation, ...((attachments.length || removedPhotos.length) && { attachments }) }],
    ...(removedPhotos.length && { deletedAttachments: [...removedPhotos] }),
  }
}

const growing = {
  write: ({ harvestDate }: Draft): Own => ({ estimatedHarvestDate: harvestDate }),
  read: ({ estimatedHarvestDate }: Own): Typed => given({ harvestDate: estimatedHarvestDate }),
}

/** What only entries of a type have: how it goes into the record, and back into the form. */
const own: Partial<Record<ActivityType, { write(draft: Draft): Own; read(record: ActivityRecord): Typed }>> = {
  FERTIGATION: {
    write: (draft) => ({ fertigationDuration: duration(draft) }),
    read: ({ fertigationDuration }) => time(fertigationDuration),
  },
  IRRIGATION: {
    write: (draft) => ({
      ...given({ waterQuantity: number(draft.waterQuantity), waterCost: number(draft.amount) }),
      irrigationDuration: duration(draft),
    }),
    read: ({ waterQuantity, waterCost, irrigationDuration }) => ({
      waterQuantity: text(waterQuantity),
      amount: text(waterCost),
      ...time(irrigationDuration),
    }),
  },
  MULCHING: {
    write: ({ amount }) => given({ mulchCost: number(amount) }),
    read: ({ mulchCost }) => ({ amount: text(mulchCost) }),
  },
  SOWING: growing,
  TRANSPLANTATION: growing,
  SCOUTING: {
    write: observed,
    read: ({ observations: [first] = [] }) => ({
      observation: first?.observation ?? '',
      photos: first?.attachments?.map((address) => ({ address })) ?? [],
    }),
  },
  HARVEST: {
    write: ({ quantity, unit }) => ({ harvestQuantity: Number(quantity), harvestUnit: unit }),
    read: ({ harvestQuantity, harvestUnit }) => ({ quantity: text(harvestQuantity), ...given({ unit: harvestUnit }) }),
  },
  CROP_SALE: {
    write: sold,
    read: ({ soldQuantity, sellingPriceBreakdown, agentFee, transportationCharges }) => ({
      quantity: text(soldQuantity?.quantity),
      price: text(sellingPriceBreakdown?.price),
      ...given({ unit: soldQuantity?.unit, priceUnit: sellingPriceBreakdown?.unit }),
      agentFee: text(agentFee),
      transportationCharges: text(transportationCharges),
    }),
  },
  MACHINE_PURCHASE: {
    write: ({ name, amount, isForFarm }) => ({
      machinePurchasedName: name,
      machinePurchasedCost: Number(amount),
      ...(isForFarm && { farmLevelActivity: true }),
    }),
    read: ({ machinePurchasedName, machinePurchasedCost }) => ({
      name: machinePurchasedName ?? '',
      amount: text(machinePurchasedCost),
    }),
  },
  NEW_ACTIVITY: {
    write: ({ transactionType, name, amount }) => {
      const cost = Number(amount)
      return transactionType === 'REVENUE'
        ? { incomeName: name, incomeAmount: cost }
        : { otherExpenseDetails: { otherExpenses: [{ name, cost }], totalCost: cost } }
    },
    read: ({ otherExpenseDetails, incomeName, incomeAmount }) => {
      const [expense] = otherExpenseDetails?.otherExpenses ?? []
      return { name: expense?.name ?? incomeName ?? '', amount: text(expense?.cost ?? incomeAmount) }
    },
  },
}

type Start = Pick<Draft, 'type' | 'plotId'> & Partial<Draft>

export function newDraft(start: Start): Draft {
  const standard = standardOf(start.measurementStandard)
  return {
    transactionType: start.type === 'CROP_SALE' ? 'REVENUE' : 'EXPENSE',
    plotIds: start.plotId === 'DIRECT' ? [] : [start.plotId],
    costDivision: 'EQUALLY',
    date: today.value,
    harvestDate: today.value,
    isForFarm: false,
    name: '',
    amount: '',
    waterQuantity: '',
    hour: '0',
    minutes: '0',
    observation: '',
    quantity: '',
    unit: harvestUnits[standard][0],
    price: '',
    priceUnit: priceUnits[standard][0],
    agentFee: '',
    transportationCharges: '',
    fuelCost: '',
    photos: [],
    removedPhotos: [],
    blocks: {},
    ...start,
  }
}

/** The lots that a stored entry has drawn on are marked, so that nothing is taken from them twice. */
const drawnOn = (items: UsedItem[] = []): UsedItem[] =>
  items.map((item) =>
    item.isNew
      ? item
      : { ...item, stocksInvolved: (item.stocksInvolved ?? []).map((draw) => ({ ...draw, wasPresent: true })) },
  )

/** A stored entry, to be corrected. It keeps its currency and its units. */
export function draftOf(record: StoredActivity, isForFarm: boolean): Draft {
  const { type, transactionType, plotId, plotIds, costDivision, activityDate, currency, measurementStandard } = record
  const { labourDetails: labour, machineDetails: machine, otherExpenseDetails: other } = record
  const { fertilizerDetails: fertilizer, sprayDetails: spray } = record
  return newDraft({
    type,
    plotId,
    currency,
    measurementStandard,
    date: activityDate,
    blocks: given({
      labourDetails: labour && { ...labour, labours: labour.labours ?? [] },
      machineDetails: machine && { ...machine, machines: machine.machines ?? [] },
      otherExpenseDetails: other && { ...other, otherExpenses: other.otherExpenses ?? [] },
      fertilizerDetails: fertilizer && { ...fertilizer, fertilizers: drawnOn(fertilizer.fertilizers) },
      sprayDetails: spray && { ...spray, sprays: drawnOn(spray.sprays) },
    }),
    fuelCost: text(record.fuelExpenseDetails?.totalCost),
    isForFarm: isForFarm || !!record.farmLevelActivity,
    ...given({ transactionType, plotIds, costDivision: costDivision || undefined }),
    ...own[type]?.read(record),
  })
}

/** The costs of a type, as far as somebody has entered any. */
function costsOf({ type, transactionType, blocks, fuelCost }: Draft): Own {
  const { labourDetails, machineDetails, otherExpenseDetails, fertilizerDetails, sprayDetails } = blocks
  const entered: Own = {
    ...(labourDetails?.labours.length && { labourDetails }),
    ...(machineDetails?.machines.length && { machineDetails }),
    ...(otherExpenseDetails?.otherExpenses.length && { otherExpenseDetails }),
    ...(fertilizerDetails?.fertilizers.length && { fertilizerDetails }),
    ...(sprayDetails?.sprays.length && { sprayDetails }),
    ...(Number(fuelCost) > 0 && { fuelExpenseDetails: { totalCost: Number(fuelCost) } }),
  }
  return given(Object.fromEntries(blocksOf(type, transactionType).map((block) => [block, entered[block]])))
}

/** The entry as it is sent: its total counts what it carries and nothing else. */
export function recordOf(draft: Draft): ActivityRecord {
  const { type, transactionType, plotId, plotIds, costDivision, date, currency, measurementStandard } = draft
  const details = { ...costsOf(draft), ...own[type]?.write(draft) }
  return {
    type,
    activityTotal: activityTotal(details),
    plotIds: [...plotIds],
    costDivision,
    ...given({ currency, measurementStandard }),
    activityDate: date,
    plotId,
    transactionType,
    ...details,
    version: 2,
  }
}

/** The text key of what keeps an entry from being saved. */
export function faultOf(record: ActivityRecord): string | undefined {
  if (!record.plotIds.length && !record.farmLevelActivity) return 'activity_create_activity_no_plots_selected_error'
  if (!record.costDivision) return 'activity_create_activity_no_cost_division_selected_error'
  if (sameDay(record.estimatedHarvestDate, record.activityDate))
    return 'activity_create_activity_transplantation_sowing_date_same_error'
  return record.type === 'CROP_SALE' ? feeFault(record) : undefined
}
