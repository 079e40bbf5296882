/*
 * Picks out what one entry has to say about one category of the report. A table leads from the
 * category to a function that reads the matching part of the entry and builds its rows with the
 * helpers that the entry's detail cards use as well. Cost blocks and plain costs that the entry
 * lacks give an empty list.
 */
import type { DiaryEntry } from '../backend'
import { costRow, fertilizerRows, labourRows, machineRows, otherRows, sprayRows, totalRow, type Row } from '../costRows'
import { waterRow } from '../details/entryRows'

const income = ({ activityTotal }: DiaryEntry) => [
  totalRow('kirvo_farms_report_total_income_label', activityTotal, 'income'),
]

/** What an entry says about one category. */
const rowsOf: Record<string, (entry: DiaryEntry) => Row[]> = {
  labourDetails: ({ labourDetails }) => (labourDetails ? labourRows(labourDetails) : []),
  machineDetails: ({ machineDetails }) => (machineDetails ? machineRows(machineDetails) : []),
  otherExpenseDetails: ({ otherExpenseDetails }) => (otherExpenseDetails ? otherRows(otherExpenseDetails) : []),
  // The quantity accompanies the cost: without a cost there is no row for the water either.
  waterCost: ({ waterCost, waterQuantity }) =>
    waterCost
      ? [
          ...(waterQuantity ? [waterRow(waterQuantity)] : []),
          totalRow('kirvo_farms_v2_activity_details_total_water_cost_label', waterCost),
        ]
      : [],
  // Lists the items without their single costs and closes with the total of the block, where the
  // detail cards show a cost for each item.
  fertilizerDetails: ({ fertilizerDetails: used }) =>
    used ? [...used.fertilizers.flatMap(fertilizerRows), costRow(used.totalCost)] : [],
  sprayDetails: ({ sprayDetails: used }) => (used ? [...used.sprays.flatMap(sprayRows), costRow(used.totalCost)] : []),
  mulchCost: ({ mulchCost }) =>
    mulchCost ? [totalRow('kirvo_farms_v2_activity_details_total_mulching_cost_label', mulchCost)] : [],
  fuelExpenseDetails: ({ fuelExpenseDetails: fuel }) =>
    fuel ? [totalRow('kirvo_farms_v2_activity_details_total_fuel_cost_label', fuel.totalCost)] : [],
  transportationCharges: ({ transportationCharges }) => [
    totalRow('activity_create_activity_crop_sale_label_transportatio_charge', transportationCharges),
  ],
  agentFee: ({ agentFee }) => [totalRow('kirvo_farms_activity_report_agent_fee_label', agentFee)],
  CROP_SALE: income,
  NEW_ACTIVITY: income,
}

/**
 * The check for an own key keeps inherited names such as "constructor" from being taken for a
 * category; what is not in the table gives no rows.
 */
export const reportRows = (entry: DiaryEntry, category: string): Row[] =>
  Object.hasOwn(rowsOf, category) ? rowsOf[category]!(entry) : []
