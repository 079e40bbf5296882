/*
 * Checks the sums of billing on small records: what the payment plans ask for, which devices are
 * listed, and how past balances follow from the present one.
 */
import { expect, it, test } from 'vitest'
import type { BillingDetails } from '@/backend/records'
import { withBalances } from '../history/balances'
import { dueLines, paymentPlans } from './dues'

/**
 * At the plan's prices a month costs 1 × 39.8 + 2 × 30.1 = 100; the nursery units have no price
 * there and add nothing.
 */
const details = (credits: number): BillingDetails => ({
  name: 'Patil',
  credits,
  billingPlan: { currency: 'INR', mainUnitPrice: 30.1, soilMoistureUnitPrice: 39.8 },
  billingDueInfo: {
    billDue: 100,
    billingDetails: {
      nurseryUnit: 3,
      nurseryUnitPrice: 50,
      soilMoistureUnit: 1,
      soilMoistureUnitPrice: 200,
      polyhouseUnit: 0,
      mainUnit: 2,
      mainUnitPrice: 50,
    },
  },
})

// Credits of 30 make three months 300 - 30 = 270. Credits of exactly 100 last for the month, so
// nothing is taken off.
test.each([
  [30, [70, 270, 570, 1170]],
  [0, [100, 300, 600, 1200]],
  [-50, [100, 300, 600, 1200]],
  [100, [100, 300, 600, 1200]],
  [0.1, [99.9, 299.9, 599.9, 1199.9]],
])('takes credits of %d off once while they do not last for a month', (credits, amounts) => {
  expect(paymentPlans(details(credits)).map(({ amount }) => amount)).toEqual(amounts)
})

it('lists the kinds of devices that there are', () => {
  expect(dueLines(details(0)).map(({ unitType, count }) => [unitType, count])).toEqual([
    ['GSM_NODE5', 3],
    ['GSM_NODE4', 1],
    ['GSM_GATEWAY', 2],
  ])
})

it('counts balances back from the credits of now, to the paisa, past a change without an amount', () => {
  // Newest first: 100.1 - 70.2 leaves 29.9, the empty change keeps it, and undoing -100 gives
  // 129.9.
  const changes = [{ credits: 70.2 }, {}, { credits: -100 }, { credits: 129.9 }]
  expect(withBalances(changes, 100.1).map(({ newCredits, oldCredits }) => [newCredits, oldCredits])).toEqual([
    [100.1, 29.9],
    [29.9, 29.9],
    [29.9, 129.9],
    [129.9, 0],
  ])
})
