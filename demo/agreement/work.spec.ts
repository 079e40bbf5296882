/*
 * Checks that card, planner and diary agree on the work and the money of a plot. The first test
 * lays out the planner with the client's own timeline code, so it compares what a grower would
 * see. The second changes the demo by ticking off activities, and has to undo this before it ends,
 * since the visits are shared with the other tests. The last sets the card's ready totals beside
 * sums made from the diary.
 */
import { expect, test } from 'vitest'
import { atAnyTime, cardOf, expectAgreement, oneOfEach, plannedToday, type Told, type Visit } from './openDemo'

atAnyTime((demo) => {
  test('card and planner ask for the same work', async () => {
    const { layOut } = await import('../../src/features/growers/crop-planner/timeline/timeline')
    const { generations } = await import('../../src/features/growers/crop-planner/timeline/rules')
    expectAgreement(
      demo.grown.map((visit) => {
        const { rows } = layOut(visit.planner(), generations[visit.isV2 ? 'v2' : 'second'])
        // Rows with a kind are no activities to do, and completed ones are no longer open; the
        // rest are picked by their standing.
        const open = (wanted: string) =>
          rows.flatMap(({ kind, standing, activity }) =>
            !kind && !activity.completed && standing === wanted ? activity.ACTIVITY_NAME! : [],
          )
        const [due, undone] = [open('due'), open('past')]
        const asked = cardOf(visit)
          .flatMap(({ plannerData = [] }) => plannerData)
          .flatMap(({ ACTIVITY_NAME }) => ACTIVITY_NAME ?? [])
        // What was left undone may still make sense.
        const card = asked.filter((task) => due.includes(task) || !undone.includes(task))
        return [visit.plot, { card: card.sort(), planner: due.sort() }]
      }),
    )
  })

  test('what is ticked off in the planner is no longer asked for on the card', () => {
    const asked = (visit: Visit) =>
      cardOf(visit).flatMap(({ type, plannerData = [] }) =>
        type === 'SMART_IRRIGATION' || type === 'IRRIGATION'
          ? type
          : plannerData.flatMap(({ isDynamicActivity, ACTIVITY_TYPE }) => (isDynamicActivity ? ACTIVITY_TYPE : [])),
      )
    const busy = oneOfEach(demo.grown.filter((visit) => asked(visit).length))
    // Without a busy plot the loop below would pass without checking anything.
    expect(busy.length).toBeGreaterThan(0)
    for (const visit of busy) {
      const before = asked(visit)
      // Completed must be exactly false: entries without the field can't be ticked off. The list
      // is kept, so that the same ids are reopened afterwards.
      const open = plannedToday(demo, visit.planner()).filter(({ completed }) => completed === false)
      for (const { _id } of open) visit.ask(visit.isV2 ? 'markActivityAsCompleteV2' : 'markActivityAsComplete', _id)
      expect(asked(visit), visit.plot._id).toEqual([])
      for (const { _id } of open) visit.ask(visit.isV2 ? 'markActivityAsIncompleteV2' : 'markActivityAsIncomplete', _id)
      // Reopening has to bring back the same requests in the same order, which also leaves the
      // plot as the test found it.
      expect(asked(visit)).toEqual(before)
    }
  })

  test('card and diary tell what a season has cost', async () => {
    const { sumUp } = await import('../../src/features/growers/farm-finances/categories')
    expectAgreement(
      demo.visits.map(({ plot, ask }): Told => {
        const card = ask('getKirvoFarmsPlotSpecificExpenseAndRevenue', [plot._id])[plot._id]!
        // The card's totals come already summed under the plot's id; the diary's entries, of any
        // time, are added up by the client's own sumUp.
        const { EXPENSE, REVENUE } = sumUp(ask('getKirvoFarmActivities', plot._id, { timeFrame: 'all' }) as object[])
        return [plot, { card, diary: { EXPENSE: EXPENSE.total, REVENUE: REVENUE.total } }]
      }),
    )
  })
})
