import { expect, it } from 'vitest'
import { generations } from '../../../src/features/growers/crop-planner/timeline/rules'
import { layOut } from '../../../src/features/growers/crop-planner/timeline/timeline'
import { as } from '../../testing'
import { dueTasks, ownPlots, seasonIdOf, userByMobile, world } from '../../world'
import { cropPlanner } from './cropPlanner'

it.each([
  ['9000000001', 'second', 'getCurrentPlanner'],
  ['9000000002', 'v2', 'getCurrentPlannerV2'],
  ['9000000004', 'second', 'getCurrentPlanner'],
  ['9000000009', 'second', 'getCurrentPlanner'],
] as const)('what a plot’s card asks %s to do is open in its planner', (mobile, generation, method) => {
  const grown = ownPlots(userByMobile(mobile)!).filter(({ activeCropId }) => world.crops.get(activeCropId))
  expect(grown.length).toBeGreaterThan(0)
  for (const plot of grown) {
    const planner = cropPlanner[method].call(as(mobile), seasonIdOf(world.crops.get(plot.activeCropId)!))
    const { rows } = layOut(planner as never, generations[generation])
    const open = rows.filter(
      ({ kind, standing, activity }) => !kind && /due|past/.test(standing) && !activity.completed,
    )
    expect(open.map(({ activity }) => activity.ACTIVITY_NAME)).toEqual(expect.arrayContaining(dueTasks(plot)))
  }
})
