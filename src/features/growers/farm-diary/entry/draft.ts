/*
 * Holds an entry in the shape a form edits, with amounts as text. `newDraft` lays defaults under
 * whatever it is given; `draftOf` translates a stored record, partly through the table
 * `ownFields`, and passes the result through `newDraft` so that gaps get the same defaults.
 * `recordOf` in record.ts goes the opposite way, and an entry opened and sent unchanged has to
 * come out as it was stored. A new field therefore needs its place in both directions.
 */
import type {
  ActivityDuration,
  ActivityRecord,
  ActivityType,
  CostDivision,
  StoredActivity,
  TransactionType,
  UsedItem,
} from '@/backend'
import { given, today, type MeasurementStandard } from '@/format'
import { standardOf } from '@/format/stockUnits'
import type { CostBlock, StockBlock } from './activityTypes'
import { harvestUnits, priceUnits } from './sale'

/** A photo of an observation: stored already, or still to be. */
export interface Photo {
  /**
   * Only photos with an address reach the record, so a file has to be stored, and its address set
   * here, before the entry is built.
   */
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
  /**
   * Sent as `deletedAttachments` with an observation.
   */
  removedPhotos: string[]

  /**
   * Kept in the shape of the record, not as text. Lists may be empty here; `costsOf` in record.ts
   * leaves such blocks out.
   */
  blocks: Partial<Pick<ActivityRecord, CostBlock | StockBlock>>
}

/**
 * The two fields for which there is no default.
 */
type Start = Pick<Draft, 'type' | 'plotId'> & Partial<Draft>

/**
 * `start` is spread last and wins over every default, even with an explicit undefined, so optional
 * values that have a default go through `given` first. The plot id 'DIRECT' stands for no plot
 * chosen yet and leaves `plotIds` empty.
 */
export function newDraft(start: Start): Draft {
  // Decides the first units on offer: a sale under 'USU' starts with a price per 'LBS'.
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

/**
 * 0 becomes '0' and only a missing value becomes '', so a stored cost of 0 is not lost when the
 * entry is sent again.
 */
const text = (value: number | string | undefined) => String(value ?? '')

/**
 * Missing parts read '0', as in a new draft; record.ts drops zeros again.
 */
const duration = ({ hour, minutes }: ActivityDuration = {}) => ({ hour: text(hour ?? 0), minutes: text(minutes ?? 0) })

/**
 * Without a stored date the default of `newDraft`, today, stays.
 */
const harvestDate = ({ estimatedHarvestDate }: ActivityRecord) => given({ harvestDate: estimatedHarvestDate })

/** What only entries of a type have, as it stood in the form. */
const ownFields: Partial<Record<ActivityType, (record: ActivityRecord) => Partial<Draft>>> = {
  FERTIGATION: ({ fertigationDuration }) => duration(fertigationDuration),
  IRRIGATION: ({ waterQuantity, waterCost, irrigationDuration }) => ({
    waterQuantity: text(waterQuantity),
    amount: text(waterCost),
    ...duration(irrigationDuration),
  }),
  MULCHING: ({ mulchCost }) => ({ amount: text(mulchCost) }),
  SOWING: harvestDate,
  TRANSPLANTATION: harvestDate,
  // Reads the first observation only, the one that record.ts writes.
  SCOUTING: ({ observations: [first] = [] }) => ({
    observation: first?.observation ?? '',
    photos: first?.attachments?.map((address) => ({ address })) ?? [],
  }),
  // A missing unit must not replace the default, while a missing quantity shows as empty.
  HARVEST: ({ harvestQuantity, harvestUnit }) => ({ quantity: text(harvestQuantity), ...given({ unit: harvestUnit }) }),
  CROP_SALE: ({ soldQuantity, sellingPriceBreakdown, agentFee, transportationCharges }) => ({
    quantity: text(soldQuantity?.quantity),
    price: text(sellingPriceBreakdown?.price),
    ...given({ unit: soldQuantity?.unit, priceUnit: sellingPriceBreakdown?.unit }),
    agentFee: text(agentFee),
    transportationCharges: text(transportationCharges),
  }),
  MACHINE_PURCHASE: ({ machinePurchasedName, machinePurchasedCost }) => ({
    name: machinePurchasedName ?? '',
    amount: text(machinePurchasedCost),
  }),
  NEW_ACTIVITY: ({ otherExpenseDetails, incomeName, incomeAmount }) => {
    const [expense] = otherExpenseDetails?.otherExpenses ?? []
    // An expense comes first, then income: a stored expense 'Nets' at 70 gives the name 'Nets' and
    // the amount '70'.
    return { name: expense?.name ?? incomeName ?? '', amount: text(expense?.cost ?? incomeAmount) }
  },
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
  // These three may be stored without their list. The draft gives them an empty one, because
  // `costsOf` reads its length.
  const { labourDetails: labour, machineDetails: machine, otherExpenseDetails: other } = record
  const { fertilizerDetails: fertilizer, sprayDetails: spray } = record
  // The type's own fields come last and win. An empty `costDivision` counts as missing and falls
  // back to 'EQUALLY'.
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
    ...ownFields[type]?.(record),
  })
}
