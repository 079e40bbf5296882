// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import type { Right } from '@/backend'
import { answer, plot, signedIn } from '@/testing'
import { openPage, show } from '@/testing/page'
import SeasonCompleted from './card/SeasonCompleted.vue'
import EnterprisePlotSelect from './enterprise/EnterprisePlotSelect.vue'
import PlotList from './PlotList.vue'

const FARM = { _id: 'farm-1', name: 'Sahyadri' }

// After the rights come the text of the floating button, undefined for no button, and the number
// of activities to choose from.
test.each<[string, Right[], string | undefined, number]>([
  ['only looks', [], undefined, 0],
  ['tells what they see', ['ADD_ACTIVITY_SCOUTING'], 'Scouting', 1],
  ['writes everything down, too', ['ADD_ACTIVITY_SCOUTING', 'ADD_FARM_EXPENSE'], 'Activity', 14],
  ['also buys', ['ADD_FARM_EXPENSE', 'ADD_FARM_INVENTORY'], 'Activity', 15],
])('a worker who %s is offered just that', async (_, rights, button, kinds) => {
  signedIn({ rights })
  const plots = [plot({ _id: 'plot-1', crop: { cropIdentifier: 'GRAPE' } })]
  // The same plot is answered in both shapes, nested in its farm and as a list of its own, so that
  // one set of answers serves both lists.
  answer({ getAllFarm: [{ ...FARM, plots }], getFarmsForEnterPrise: [FARM], getPlotsForFarmEnterPrise: plots })
  for (const list of [PlotList, EnterprisePlotSelect]) {
    const shown = await show(list)
    const found = shown.findAll('.floating-scroll-animated-div').map((each) => each.text())
    // `filter(Boolean)` turns a missing button into an empty list, so a button without text would
    // fail, too.
    expect(found).toEqual([button].filter(Boolean))
  }
  // Opened by its path and not through the button, so the worker without a button is checked as
  // well.
  const chooser = await openPage('/kirvo-farms/create/DIRECT')
  expect(chooser.findAll('.activity-chooser li')).toHaveLength(kinds)
})

test('only those who may end a season are asked to', async () => {
  const offers = async (...rights: Right[]) => {
    signedIn({ rights })
    const card = { seasonStart: async () => undefined } as never
    return (await show(SeasonCompleted, { plot: plot(), card })).findAll('button').length
  }
  // Awaited in turn, so the first card is counted before the next sign-in changes the rights.
  expect([await offers('ADD_ACTIVITY_SCOUTING'), await offers('ADD_FARM_EXPENSE')]).toEqual([0, 1])
})
