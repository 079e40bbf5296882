/*
 * Holds the planners of both generations against dueTasks, which says what a plot's card asks for.
 * The first test compares open work in a running season; the second ends the season, plants anew
 * and switches the customer's framework, then expects the old planner to be unchanged. Callers are
 * chosen by mobile number and plots come from the demo world.
 */
import { beforeEach, expect, it } from 'vitest'
import type { CropPlannerMethods, PlannerRecord } from '../../../src/features/growers/crop-planner/backend'
import { generations } from '../../../src/features/growers/crop-planner/timeline/rules'
import { layOut } from '../../../src/features/growers/crop-planner/timeline/timeline'
import { endOfDay } from '../../../src/ui/dates/days'
import { as, readOnTheFarm, restoreWorld } from '../../testing'
import { dueTasks, endSeason, ownPlots, plantCrop, seasonIdOf, userByMobile, world } from '../../world'
import { cropPlanner } from './cropPlanner'

// The second test ends seasons, plants crops and changes entitlements, which must not leak into
// the next case.
restoreWorld()
beforeEach(readOnTheFarm)

it.each([
  ['9000000001', 'second', 'getCurrentPlanner'],
  ['9000000002', 'v2', 'getCurrentPlannerV2'],
  ['9000000004', 'second', 'getCurrentPlanner'],
  ['9000000009', 'second', 'getCurrentPlanner'],
] as const)('what a plot’s card asks %s to do is open in its planner', (mobile, generation, method) => {
  const grown = ownPlots(userByMobile(mobile)!).filter(({ activeCropId }) => world.crops.get(activeCropId))
  // Without a growing plot the loop would check nothing and the test would pass all the same.
  expect(grown.length).toBeGreaterThan(0)
  for (const plot of grown) {
    const planner = cropPlanner[method].call(as(mobile), seasonIdOf(world.crops.get(plot.activeCropId)!))
    const { rows } = layOut(planner as never, generations[generation])
    const open = rows.filter(
      ({ kind, standing, activity }) => !kind && /due|past/.test(standing) && !activity.completed,
    )
    // One direction only: the planner may show more open work than the card, but nothing on the
    // card may be missing from it.
    expect(open.map(({ activity }) => activity.ACTIVITY_NAME)).toEqual(expect.arrayContaining(dueTasks(plot)))
  }
})

it.each([
  ['9000000001', 'getCurrentPlanner', 1],
  ['9000000002', 'getCurrentPlannerV2', 2],
] as const)(
  'work that was left undone by %s stays so when the season ends, and its planner is the same',
  (...given) => {
    const [mobile, method, version] = given
    const { customer } = userByMobile(mobile)!
    const cycles = ownPlots(userByMobile(mobile)!).flatMap(({ activeCropId }) => world.crops.get(activeCropId) ?? [])
    // A function, since the same seasons are asked for twice. It holds on to the old cycles, so
    // after replanting it still asks for the ended seasons and not the new ones.
    const planners = () =>
      cycles.map((cycle) => cropPlanner[method].call(as(mobile), seasonIdOf(cycle)) as PlannerRecord)
    // Calendar tasks alone are compared, because entries brought by weather or models differ once
    // a season is over.
    const tasks = (planner: PlannerRecord, isDone: boolean) =>
      planner.timeline!.flatMap(({ _id, ACTIVITY_TYPE, completed }) =>
        ACTIVITY_TYPE === 'STATIC' && !!completed === isDone ? _id : [],
      )
    // Planners and due tasks both have to be taken before the loop below, which gives each plot
    // another crop.
    const before = planners()
    const due = cycles.map(({ plotId }) => dueTasks(world.plots.get(plotId)))
    expect(due.flat().length).toBeGreaterThan(0)

    for (const { plotId } of cycles) {
      endSeason(plotId, endOfDay(new Date()))
      plantCrop(plotId, { crop: { cropIdentifier: 'KIRVO_CROP_POTATO' }, date: new Date() })
    }
    // The next season may be planned in another framework.
    world.customers.update(customer!, { entitlements: version === 1 ? ['ENABLE_CROP_FRAMEWORK_V2'] : [] })

    const history = cropPlanner.getAllHarvestedCropForTheCustomer.call(as(mobile)) as ReturnType<
      CropPlannerMethods['getAllHarvestedCropForTheCustomer']
    >
    for (const [index, planner] of planners().entries()) {
      expect(tasks(planner, true)).toEqual(tasks(before[index]!, true))
      // The third part of an activity's id is the task: 'a:b:c' gives 'c', which is what dueTasks
      // names.
      expect(tasks(planner, false).map((id) => id!.split(':')[2])).toEqual(expect.arrayContaining(due[index]!))
      expect(planner.gddBasedPlanner).toBe(before[index]!.gddBasedPlanner)
      const { _id } = cycles[index]!
      // The season keeps the version it was grown in, although the customer's entitlement now
      // points to the other one.
      expect(history!.plotCropHistoryData!.find((season) => season._id === _id)).toMatchObject({ version })
    }
  },
)
