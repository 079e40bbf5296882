/*
 * Checks how an entry is divided among its plots: the parts must add up to the entry, weights
 * follow the size, and deleting a plot leaves them alone. The expected weights are the sizes of
 * the sample plots, so they change together.
 */
import { describe, expect, it } from 'vitest'
import { restoreWorld } from '../../testing'
import { activities, deletePlot, sharesOf, weightsOf } from '..'

restoreWorld()

describe('what falls to each plot', () => {
  it('adds up to the entry, and for each plot to its total, to the last paisa', () => {
    const work = activities.find(({ type, plotIds }) => type === 'HARVEST' && plotIds.length > 1)[0]!
    // Three equal parts seldom come out even: 100 becomes 33.33, 33.34 and 33.33.
    const three = { ...work, costDivision: 'EQUALLY' as const, plotIds: ['plot-thompson', 'plot-sonaka', 'plot-river'] }
    for (const entry of [work, three]) {
      const shares = Object.values(sharesOf(entry))
      // Counts whole paise, as sums of binary fractions can miss their decimal value.
      const sum = (costs: (number | undefined)[]) =>
        costs.reduce<number>((all, cost) => all + Math.round(100 * cost!), 0)
      expect(sum(shares.map((share) => share.activityTotal))).toBe(100 * entry.activityTotal)
      for (const { activityTotal, labourDetails, machineDetails, fuelExpenseDetails } of shares) {
        expect(sum([activityTotal])).toBe(
          sum([labourDetails?.totalCost, machineDetails?.totalCost, fuelExpenseDetails?.totalCost]),
        )
        expect(sum([labourDetails?.totalCost])).toBe(sum(labourDetails!.labours.map(({ cost }) => cost)))
      }
    }
  })

  it('follows the size where asked to', () => {
    expect(weightsOf(['plot-thompson', 'plot-sonaka'], 'PLOT_SIZE')).toEqual([3.5, 2])
    // A plot without a size takes the average of the known ones, here 3.5 alone.
    expect(weightsOf(['plot-thompson', 'unmeasured'], 'PLOT_SIZE')).toEqual([3.5, 3.5])
    expect(weightsOf(['plot-thompson', 'plot-sonaka'], 'EQUALLY')).toEqual([1, 1])
  })

  it('stays the same when a neighbour is deleted', () => {
    const plotIds = ['plot-thompson', 'plot-sonaka', 'unmeasured']
    const before = weightsOf(plotIds, 'PLOT_SIZE')
    // Its size of 2 must outlive it, or the unmeasured plot would rise from 2.75 to 3.5.
    deletePlot('plot-sonaka')
    expect(weightsOf(plotIds, 'PLOT_SIZE')).toEqual(before)
  })
})
