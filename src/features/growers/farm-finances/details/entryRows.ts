/*
 * Builds what is shown of one entry, either whole or as one plot's part. Facts about the kind of
 * entry are read from the entry, and quantities harvested or sold are scaled down by
 * partOfQuantity. Fees and costs are read from the part, which already holds the plot's amounts.
 * Both typeRows and costCards write their lines as conditions in display order and then filter out
 * those that did not apply.
 */
import type { ActivityDuration, ActivityShare, StoredActivity } from '@/backend/records'
import { formatAs } from '@/format'
import { unitName } from '@/format/stockText'
import { t } from '@/texts'
import { toPaisa } from '../categories'
import {
  costRow,
  fertilizerRows,
  labourRows,
  machineRows,
  otherRows,
  sprayRows,
  totalRow,
  withUnit,
  type Row,
} from '../costRows'
import { money, plain } from '../money'

/** What is shown of an entry: all of it, or what falls to one plot. */
export interface Shown {
  /**
   * Stays the whole entry even when one plot is shown, since its total and its plots are what a
   * part is measured against.
   */
  entry: StoredActivity
  /** The entry itself, or the plot's part. */
  part: ActivityShare
}

/** A plot's part of what was harvested or sold goes by its part of the money; unknown where there was none. */
export function partOfQuantity(quantity: number, { entry, part }: Shown): number | undefined {
  // Compared by identity: a copy of the entry would count as a plot's part and be sent through the
  // division below.
  if (part === entry || entry.plotIds.length === 1) return quantity
  // With a quantity of 10, a part of 25 and a total of 80 this is 3.125, rounded to 3.13. A total
  // of 0 gives undefined, so there is no division by zero.
  return entry.activityTotal ? toPaisa(quantity * (part.activityTotal / entry.activityTotal)) : undefined
}

/**
 * An hour or minute of 0 counts as absent, so 0 hours and 45 minutes reads as minutes only. A
 * missing duration gives an empty text, which makes typeRows leave out its row.
 */
export function durationText({ hour, minutes }: ActivityDuration = {}): string {
  if (hour && minutes) return t('activity_details_irrigation_hours_and_minutes', { hour, minutes })
  if (hour) return t('activity_details_irrigation_hours_only', { hour })
  return minutes ? t('activity_details_irrigation_minutes_only', { minutes }) : ''
}

/**
 * Besides a row, these are the values that a condition with && can leave behind, such as 0 for a
 * quantity or an empty text for a duration.
 */
type Line = Row | false | undefined | 0 | ''
const present = (lines: Line[]) => lines.filter((line): line is Row => !!line)

/** What is particular to the kind of entry. */
export function typeRows(shown: Shown): Row[] {
  const { entry, part } = shown
  const { soldQuantity: sold, sellingPriceBreakdown: price } = entry
  // An unknown part shows as a dash, without a unit.
  const quantity = (amount: number, unit?: string) => {
    const own = partOfQuantity(amount, shown)
    return own === undefined ? '—' : withUnit(own, unit)
  }
  const row = (label: string, value: string): Row => ({ label, value })
  const fertigation = durationText(entry.fertigationDuration)
  const irrigation = durationText(entry.irrigationDuration)

  // Whether a fee has a row is decided by the entry, while its amount comes from the part. Water,
  // price and expected yield are shown as the entry holds them, without being divided among plots.
  return present([
    entry.estimatedHarvestDate &&
      row(
        t('kirvo_farms_activity_details_estimated_harvest_date_label'),
        formatAs('MMMM DD, YYYY', entry.estimatedHarvestDate) ?? '—',
      ),
    entry.waterQuantity && waterRow(entry.waterQuantity),
    entry.harvestQuantity &&
      row(t('kirvo_farms_activity_report_harvest_quantity'), quantity(entry.harvestQuantity, entry.harvestUnit)),
    sold && row(t('kirvo_farms_activity_report_crops_sold_label'), quantity(sold.quantity, sold.unit)),
    price &&
      row(t('kirvo_farms_activity_report_crops_sold_price_label'), `${money(price.price)} / ${unitName(price.unit)}`),
    entry.agentFee && totalRow('kirvo_farms_activity_report_agent_fee_label', part.agentFee),
    entry.transportationCharges &&
      totalRow('activity_create_activity_crop_sale_label_transportatio_charge', part.transportationCharges),
    entry.expectedYield &&
      row(
        t('kirvo_farms_activity_report_expected_yield_label'),
        withUnit(entry.expectedYield, entry.expectedYieldUnit),
      ),
    fertigation && row(t('activity_create_activity_irrigation_fertigation_duration'), fertigation),
    irrigation && row(t('activity_create_activity_irrigation_irrigation_duration'), irrigation),
  ])
}

/**
 * Also used by the category report. It may stand below typeRows because it is looked up only when
 * typeRows runs, after the module has loaded.
 */
export const waterRow = (quantity: number): Row => ({
  label: t('kirvo_farms_activity_report_water_quantity_label'),
  value: `${plain(quantity)} ${t('kirvo_farms_activity_report_water_quantity_unit_litre_label')}`,
})

/** A card for each thing that was paid for. */
export function costCards({ entry, part }: Shown): Row[][] {
  // The fees of a sale are already among the rows from typeRows.
  if (entry.type === 'CROP_SALE') return []
  const { labourDetails: labour, machineDetails: machine, otherExpenseDetails: other } = part
  // Both are checked, because the type alone does not tell income from expense.
  const isIncome = entry.type === 'NEW_ACTIVITY' && entry.transactionType === 'REVENUE'
  // A block gets its card as soon as it is there, even with a total of 0, whereas a plain cost of
  // 0 gets none. Sprays and fertilizers have one card per item with that item's cost, so the
  // totals of their blocks are not used here.
  const cards = [
    labour && labourRows(labour),
    machine && machineRows(machine),
    other && otherRows(other),
    part.waterCost && [totalRow('kirvo_farms_v2_activity_details_total_water_cost_label', part.waterCost)],
    part.seedTotalCost && [costRow(part.seedTotalCost)],
    part.machinePurchasedCost && [
      {
        label: t('kirvo_farms_v2_activity_details_machine_name_label'),
        value: entry.machinePurchasedName ?? '—',
      },
      costRow(part.machinePurchasedCost),
    ],
    part.mulchCost && [totalRow('kirvo_farms_v2_activity_details_total_mulching_cost_label', part.mulchCost)],
    part.fuelExpenseDetails && [
      totalRow('kirvo_farms_v2_activity_details_total_fuel_cost_label', part.fuelExpenseDetails.totalCost),
    ],
    ...(part.sprayDetails?.sprays ?? []).map((item) => [...sprayRows(item), costRow(item.cost)]),
    ...(part.fertilizerDetails?.fertilizers ?? []).map((item) => [...fertilizerRows(item), costRow(item.cost)]),
    isIncome && [
      { label: t('kirvo_farms_v2_activity_details_revenue_name_label'), value: part.incomeName ?? '—' },
      totalRow('kirvo_farms_report_total_income_label', part.incomeAmount, 'income'),
    ],
  ]
  // Takes out the undefined, false and 0 that the conditions above leave in the list.
  return cards.filter((card): card is Row[] => !!card)
}
