/*
 * Checks the way from a draft to the record that is sent, and what keeps a record from being
 * saved. The tables type single fields into a new draft and compare the outcome; the round trip
 * takes the stored entries of the demo world through `draftOf` and `recordOf` and expects them
 * back.
 */
import { describe, expect, it, test } from 'vitest'
import type { ActivityRecord, ActivityType } from '@/backend/records'
import { activities, storedActivity } from '~demo/world'
import { hasForm } from './activityTypes'
import { draftOf, newDraft, type Draft } from './draft'
import { faultOf, recordOf } from './record'

/**
 * Starts from the defaults of `newDraft`, so a row names only what was typed.
 */
const typed = (type: ActivityType, entries: Partial<Draft> = {}) =>
  recordOf(newDraft({ type, plotId: 'plot', ...entries }))

describe('an entry as it is sent', () => {
  const work = { isAdvanced: false, labours: [{ number: '3', cost: 100 }], totalCost: 300 }
  // An empty list counts as nothing entered, so the block must be missing from the record.
  const machines = { isAdvanced: false, machines: [] }

  // Each row has the type, what was typed and what the record carries besides the common fields.
  // Pruning has no fuel block, so its 90 vanishes and the total stays 300. Two tons at 1500 a
  // quintal are 20 quintals, or 30,000, less 800 in fees. With kilograms the price unit follows:
  // 40 at 25 make 1000. A US ton is 2000 pounds, at 0.5 again 1000.
  test.each<[ActivityType, Partial<Draft>, Partial<ActivityRecord>]>([
    ['PRUNING', { blocks: { labourDetails: work, machineDetails: machines }, fuelCost: '90' }, { labourDetails: work, activityTotal: 300 }], // prettier-ignore
    ['WEEDING', { fuelCost: '90.5' }, { fuelExpenseDetails: { totalCost: 90.5 }, activityTotal: 90.5 }],
    ['IRRIGATION', { hour: '2' }, { irrigationDuration: { hour: 2 }, activityTotal: 0 }],
    ['IRRIGATION', { amount: '0' }, { irrigationDuration: {}, waterCost: 0, activityTotal: 0 }],
    ['CROP_SALE', { quantity: '2', price: '1500', priceUnit: 'QUINTAL', agentFee: '500', transportationCharges: '300' }, { soldQuantity: { quantity: 2, unit: 'TON' }, sellingPriceBreakdown: { price: 1500, unit: 'QUINTAL' }, sellingPrice: 30_000, agentFee: 500, transportationCharges: 300, activityTotal: 29_200 }], // prettier-ignore
    ['CROP_SALE', { quantity: '40', unit: 'KILO_GRAM', price: '25', priceUnit: 'QUINTAL' }, { soldQuantity: { quantity: 40, unit: 'KILO_GRAM' }, sellingPriceBreakdown: { price: 25, unit: 'KILO_GRAM' }, sellingPrice: 1000, activityTotal: 1000 }], // prettier-ignore
    ['CROP_SALE', { measurementStandard: 'USU', quantity: '1', price: '0.5' }, { soldQuantity: { quantity: 1, unit: 'TON' }, sellingPriceBreakdown: { price: 0.5, unit: 'LBS' }, sellingPrice: 1000, activityTotal: 1000, measurementStandard: 'USU' }], // prettier-ignore
    ['NEW_ACTIVITY', { name: 'Nets', amount: '70', blocks: { labourDetails: work } }, { otherExpenseDetails: { otherExpenses: [{ name: 'Nets', cost: 70 }], totalCost: 70 }, labourDetails: work, activityTotal: 370 }], // prettier-ignore
    ['NEW_ACTIVITY', { transactionType: 'REVENUE', name: 'Nets', amount: '70' }, { incomeName: 'Nets', incomeAmount: 70, activityTotal: 70 }], // prettier-ignore
  ])('%s with %j', (type, entries, carried) => {
    // The date depends on the day of the run and the kind follows from the type or the row, so
    // both are left out.
    const { activityDate: _date, transactionType: _kind, ...record } = typed(type, entries)
    expect(record).toEqual({ type, plotId: 'plot', plotIds: ['plot'], costDivision: 'EQUALLY', version: 2, ...carried })
  })

  it('is the stored one when nothing was changed', () => {
    const entries = activities.all().filter(({ type }) => hasForm(type))
    // Keeps the loop from passing on too few entries: each of the 14 types with a form must occur.
    expect(new Set(entries.map(({ type }) => type)).size).toBe(14)
    for (const entry of entries) {
      // A draft does not carry these three, so `recordOf` can't give them back.
      const { _id, creatorName: _creator, plotSpecificData: _shares, ...record } = storedActivity(entry)
      // `draftOf` marks the draws of a stored entry, so the expected record gets the same marks.
      for (const { stocksInvolved = [] } of record.fertilizerDetails?.fertilizers ?? record.sprayDetails?.sprays ?? [])
        for (const draw of stocksInvolved) draw.wasPresent = true
      // The fees of a sale are expenses of their own once it is stored.
      const { agentFee = 0, transportationCharges = 0 } = record
      // `recordOf` counts a sale after its fees, while the stored total is before them.
      const activityTotal = record.activityTotal - agentFee - transportationCharges
      expect(recordOf(draftOf(storedActivity(entry), false)), _id).toEqual({ ...record, activityTotal })
    }
  })
})

test.each<[ActivityType, Partial<Draft>, string | undefined]>([
  ['WEEDING', { plotIds: [] }, 'activity_create_activity_no_plots_selected_error'],
  ['MACHINE_PURCHASE', { plotIds: [], isForFarm: true }, undefined],
  ['SOWING', {}, 'activity_create_activity_transplantation_sowing_date_same_error'],
  ['CROP_SALE', { agentFee: '0' }, 'activity_create_activity_crop_sale_agent_fee_error'],
  ['CROP_SALE', {}, undefined],
  ['CROP_SALE', { quantity: '1', unit: 'KILO_GRAM', price: '9', agentFee: '5', transportationCharges: '4' }, 'activity_create_activity_crop_sale_agent_fee_transport_error'], // prettier-ignore
  ['CROP_SALE', { quantity: '1', unit: 'KILO_GRAM', price: '9', transportationCharges: '9' }, 'activity_create_activity_crop_sale_transportation_error'], // prettier-ignore
  ['CROP_SALE', { quantity: '1', unit: 'KILO_GRAM', price: '9', agentFee: '5', transportationCharges: '3.9' }, undefined], // prettier-ignore
])('what is wrong with %s and %j', (type, entries, fault) => {
  expect(faultOf(typed(type, entries))).toBe(fault)
})
