/*
 * Builds the record that is sent from a draft, and names what keeps it from being saved.
 * `recordOf` merges the costs that the type allows with the fields only that type has, then takes
 * the total from this merged part, so whatever was left out can't count. `faultOf` looks at the
 * finished record and not at the draft, so it comes after `recordOf`.
 */
import type { ActivityRecord, ActivityType } from '@/backend'
import { given } from '@/format'
import { standardOf } from '@/format/stockUnits'
import { sameDay } from '@/ui/dates/days'
import { activityTotal } from './activityTotal'
import { blocksOf } from './activityTypes'
import type { Draft } from './draft'
import { feeFault, sellingPrice } from './sale'

type Details = Partial<ActivityRecord>

/** Nothing typed is no number, and no 0. */
const amountOf = (text: string) => (text.trim() ? Number(text) : undefined)

/**
 * Zero counts as not given: hours '2' and minutes '0' send only the hour.
 */
const duration = ({ hour, minutes }: Draft) =>
  given({ hour: Number(hour) || undefined, minutes: Number(minutes) || undefined })

const growing = ({ harvestDate }: Draft): Details => ({ estimatedHarvestDate: harvestDate })

function observed({ observation, photos, removedPhotos }: Draft): Details {
  // Photos still without an address drop out, and the set keeps an address from being sent twice.
  const attachments = [...new Set(photos.flatMap(({ address }) => address ?? []))]
  // Once a photo was removed, `attachments` goes along even when empty, so that the record says
  // none is left.
  return {
    observations: [{ observation, ...((attachments.length || removedPhotos.length) && { attachments }) }],
    ...(removedPhotos.length && { deletedAttachments: [...removedPhotos] }),
  }
}

function sold({ unit, priceUnit: chosen, measurementStandard, ...typed }: Draft): Details {
  const [quantity, price] = [Number(typed.quantity), Number(typed.price)]
  // A quantity in kilograms is priced by the kilogram, whatever was chosen: 40 at 25 with
  // 'QUINTAL' still picked makes 1000.
  const priceUnit = unit === 'KILO_GRAM' ? unit : chosen
  return {
    soldQuantity: { quantity, unit },
    sellingPriceBreakdown: { price, unit: priceUnit },
    sellingPrice: sellingPrice({ quantity, unit, price, priceUnit }, standardOf(measurementStandard)),
    ...given({ agentFee: amountOf(typed.agentFee), transportationCharges: amountOf(typed.transportationCharges) }),
  }
}

/** What only entries of a type carry. */
const ownDetails: Partial<Record<ActivityType, (draft: Draft) => Details>> = {
  FERTIGATION: (draft) => ({ fertigationDuration: duration(draft) }),
  IRRIGATION: (draft) => ({
    ...given({ waterQuantity: amountOf(draft.waterQuantity), waterCost: amountOf(draft.amount) }),
    irrigationDuration: duration(draft),
  }),
  MULCHING: ({ amount }) => given({ mulchCost: amountOf(amount) }),
  SOWING: growing,
  TRANSPLANTATION: growing,
  SCOUTING: observed,
  HARVEST: ({ quantity, unit }) => ({ harvestQuantity: Number(quantity), harvestUnit: unit }),
  CROP_SALE: sold,
  // The mark for the whole farm lets `faultOf` accept a machine without plots.
  MACHINE_PURCHASE: ({ name, amount, isForFarm }) => ({
    machinePurchasedName: name,
    machinePurchasedCost: Number(amount),
    ...(isForFarm && { farmLevelActivity: true }),
  }),
  // An expense is written as an `otherExpenseDetails` of one row. The type has no such block in
  // activityTypes.ts, so this overwrites nothing that was entered.
  NEW_ACTIVITY: ({ transactionType, name, amount }) => {
    const cost = Number(amount)
    return transactionType === 'REVENUE'
      ? { incomeName: name, incomeAmount: cost }
      : { otherExpenseDetails: { otherExpenses: [{ name, cost }], totalCost: cost } }
  },
}

/** The costs of a type, as far as somebody has entered any. */
function costsOf({ type, transactionType, blocks, fuelCost }: Draft): Details {
  const { labourDetails, machineDetails, otherExpenseDetails, fertilizerDetails, sprayDetails } = blocks
  // A length of 0 spreads nothing, so an empty list leaves no block behind.
  const entered: Details = {
    ...(labourDetails?.labours.length && { labourDetails }),
    ...(machineDetails?.machines.length && { machineDetails }),
    ...(otherExpenseDetails?.otherExpenses.length && { otherExpenseDetails }),
    ...(fertilizerDetails?.fertilizers.length && { fertilizerDetails }),
    ...(sprayDetails?.sprays.length && { sprayDetails }),
    ...(Number(fuelCost) > 0 && { fuelExpenseDetails: { totalCost: Number(fuelCost) } }),
  }
  // The type decides, not the draft: fuel typed for a pruning, or costs beside a revenue, stay in
  // the draft but are not sent.
  return given(Object.fromEntries(blocksOf(type, transactionType).map((block) => [block, entered[block]])))
}

/** The entry as it is sent: its total counts what it carries and nothing else. */
export function recordOf(draft: Draft): ActivityRecord {
  // `plotIds` is copied below, so later choices in the form don't reach a record already built.
  const { type, transactionType, plotId, plotIds, costDivision, date, currency, measurementStandard } = draft
  const details = { ...costsOf(draft), ...ownDetails[type]?.(draft) }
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
  // The first fault found is the one reported. An entry for the whole farm needs no plot.
  if (!record.plotIds.length && !record.farmLevelActivity) return 'activity_create_activity_no_plots_selected_error'
  if (!record.costDivision) return 'activity_create_activity_no_cost_division_selected_error'
  // Only sowing and transplantation carry a harvest date; without one this is no fault.
  if (sameDay(record.estimatedHarvestDate, record.activityDate))
    return 'activity_create_activity_transplantation_sowing_date_same_error'
  // Fees are weighed against the income, which only a sale has.
  return record.type === 'CROP_SALE' ? feeFault(record) : undefined
}
