import { expect, test } from 'vitest'
import { sumUp } from '../../../src/features/growers/farm-finances/categories'
import { as } from '../../testing'
import { activities, ownPlots } from '../../world'
import { plotList } from '../plot-list/plotList'
import { farmFinances } from './farmFinances'

const grower = as('9000000001')
const all = { timeFrame: 'all' } as const
const diaryOf = (plotId: string) => farmFinances.getKirvoFarmActivities.call(grower, plotId, all) as object[]

test('the plot list and the pages of a plot tell of the same money', () => {
  const ids = ownPlots(grower.signedIn()).map(({ _id }) => _id)
  const listed = plotList.getKirvoFarmsPlotSpecificExpenseAndRevenue.call(grower, ids)
  const summed = ids.map((id) => {
    const { EXPENSE, REVENUE } = sumUp(diaryOf(id))
    return [id, { EXPENSE: EXPENSE.total, REVENUE: REVENUE.total }]
  })
  expect(listed).toEqual(Object.fromEntries(summed))
  expect(listed).toMatchObject({ 'plot-thompson': { REVENUE: expect.any(Number) }, 'plot-fallow': { EXPENSE: 0 } })
})

test('a category report adds up to its share of the plot', () => {
  const total = sumUp(diaryOf('plot-thompson')).EXPENSE.categories.find(({ key }) => key === 'labourDetails')!
  const asked = { ...all, subType: 'labourDetails', transactionType: 'EXPENSE' }
  const report = farmFinances.getKirvoFarmActivities.call(grower, 'plot-thompson', asked) as object[]
  expect(sumUp(report).EXPENSE.categories).toContainEqual(total)
})

test('a season keeps its entries to itself', () => {
  const count = (seasonId?: string) =>
    (farmFinances.getKirvoFarmActivities.call(grower, 'plot-thompson', { ...all, seasonId }) as object[]).length
  const past = count('past-crop-of-plot-thompson')
  expect(past).toBeGreaterThan(4)
  expect(count()).toBe(count('crop-of-plot-thompson'))
})

test('nobody looks into the diary of others', () => {
  const entry = activities.find(({ customer }) => customer === 'customer-patil')[0]!
  const stranger = as('9000000004')
  expect(() => farmFinances.getKirvoFarmActivities.call(stranger, 'plot-thompson', all)).toThrow()
  expect(() => farmFinances.getKirvoFarmActivity.call(stranger, entry._id)).toThrow()
  expect(farmFinances.getPlotDetailsForActivityDetails.call(stranger, ['plot-thompson'])).toEqual({})
})
