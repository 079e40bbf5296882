/*
 * Checks who may write in the farm diary and what an entry does to the store of supplies. Entries
 * are built with the draft and record code of the real form, then handed straight to the handlers
 * with a signed-in caller as this. The outcome is read back from the shared world, not just from
 * the answers.
 */
import { describe, expect, it, test } from 'vitest'
import type { ActivityRecord } from '../../../src/backend/records'
import { newDraft, type Draft } from '../../../src/features/growers/farm-diary/entry/draft'
import { recordOf } from '../../../src/features/growers/farm-diary/entry/record'
import type { Caller } from '../../protocol/caller'
import { as } from '../../testing'
import { leftIn, world } from '../../world'
import { farmDiary } from './farmDiary'

const grower = as('9000000001')
const viewer = as('9000000010')
const entry = (type: Draft['type'], plotId: string, typed: Partial<Draft> = {}) =>
  recordOf(newDraft({ type, plotId, ...typed }))
const create = (caller: Caller, record: ActivityRecord) => farmDiary.createNewActivity.call(caller, record) as string

// Each row breaks one rule: whose plot it is, the right of the caller, amounts of at least zero,
// and where photos lie.
test.each<[string, Caller, ActivityRecord, string]>([
  ['on the plot of another customer', grower, entry('WEEDING', 'plot-mango'), 'plot_not_accessible_error'],
  ['work without the right', viewer, entry('WEEDING', 'plot-thompson'), 'not allowed'],
  ['with costs below nothing', grower, entry('IRRIGATION', 'plot-apple', { amount: '-1' }), 'activity_not_valid_error'],
  ['with photos from elsewhere', grower, entry('SCOUTING', 'plot-apple', { photos: [{ address: 'https://example.com/a.png' }] }), 'activity_not_valid_error'], // prettier-ignore
])('nobody records %s', (_, caller, record, reason) => {
  // The count is taken before the call, so a refusal that came after storing would show.
  const before = world.activities.all().length
  expect(() => create(caller, record)).toThrow(reason)
  expect(world.activities.all()).toHaveLength(before)
})

// The same viewer is refused WEEDING above, so SCOUTING must be content with the lesser right.
test('who may only look writes down what they see', () => {
  const id = create(viewer, entry('SCOUTING', 'plot-thompson', { observation: 'Mites' }))
  expect(farmDiary.getActivityById.call(grower, id)).toMatchObject({ creatorName: 'Nitin Pawar' })
})

test('an entry shows its plot, also once that was set aside', () => {
  world.plots.update('plot-river', { isActive: false })
  const offered = farmDiary.getPlotsAvailableForFarms.call(grower) as { _id: string }[]
  expect(offered.at(-1)).toMatchObject({ _id: 'plot-river' })
})

describe('an entry that used something out of the store', () => {
  const sulphur = world.lots.get('item-patil-wettable-sulphur-lot-1')!
  // The cost is a tenth of the quantity: 1000 gram cost 100, and 200 gram cost 20. These are the
  // totals expected below.
  const used = (quantity: number) => {
    const draw = { stockId: sulphur._id, quantity, unit: 'GRAM' as const, cost: quantity / 10 }
    const item = { name: 'Sulphur', measurement: 'WEIGHT' as const, itemId: sulphur.itemId, stocksInvolved: [draw] }
    const sprays = [{ ...item, quantity, unit: 'GRAM' as const, cost: draw.cost }]
    return entry('SPRAY', 'plot-apple', { blocks: { sprayDetails: { sprays, totalCost: draw.cost } } })
  }

  it('gives it back when it is corrected, and stays as it was when there is not enough', () => {
    const before = leftIn(sulphur)
    const id = create(grower, used(1000))
    expect(leftIn(sulphur)).toBe(before - 1000)
    // The entry's own 1000 gram count as available again while it is corrected, so the limit is
    // the full amount from before, and one gram more must fail. The total of 100 shows that the
    // old entry survived.
    expect(() => farmDiary.updateActivity.call(grower, used(before + 1), id)).toThrow('stock_not_enough_error')
    expect(world.activities.get(id)?.activityTotal).toBe(100)
    // The total of 1 that is sent along must be ignored in favour of the 20 worked out from the
    // costs.
    farmDiary.updateActivity.call(grower, { ...used(200), activityTotal: 1 }, id)
    expect(leftIn(sulphur)).toBe(before - 200)
    expect(world.activities.get(id)?.activityTotal).toBe(20)
  })
})
