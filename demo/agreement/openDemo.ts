import { afterAll, beforeAll, describe, expect, inject, vi } from 'vitest'
import type { AlertRecord } from '../../src/features/growers/alerts/backend'
import type { PlannerRecord } from '../../src/features/growers/crop-planner/backend'
import type { ActionableItem } from '../../src/features/growers/plot-list/backend'
import type { Handlers } from '../methods/handlers'
import type { PlotRow } from '../world'

const HOUR = 3_600_000

/** When the demo starts, and how many hours later somebody looks at it. */
const moments = [
  ['2026-01-14T18:40:00Z', 0],
  ['2026-03-08T23:50:00Z', 31],
  ['2026-08-30T04:35:00Z', 400],
] as const

/** What each page says about one thing on a plot. */
export type Told = [PlotRow, Record<string, unknown>]

function once<T>(read: () => T) {
  let known: T | undefined
  return () => (known ??= read())
}

async function openDemo(start: string, hoursLater: number) {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(start) })
  vi.resetModules()
  const world = await import('../world')
  const { as, readOnTheFarm } = await import('../testing')
  const { methods } = await import('../methods')
  const format = await import('../../src/format')
  const { updateLang } = await import('../../src/texts/load')
  updateLang('en', inject('english'))
  vi.setSystemTime(new Date(start).getTime() + hoursLater * HOUR)
  readOnTheFarm()

  const owners = new Map(
    world.sampleUsers
      .map(({ mobile }) => world.userByMobile(mobile)!)
      .filter((user) => world.ownPlots(user).length && world.isFullMember(user, user.customer!))
      .map((user) => [user.customer!, user]),
  )
  /** Every plot of every customer, and what its owner asks. */
  const visits = [...owners.values()].flatMap((user) => {
    const caller = as(user.username!)
    const ask = <M extends keyof Handlers>(method: M, ...args: Parameters<Handlers[M]>) =>
      (methods[method] as (...args: unknown[]) => unknown).call(caller, ...args) as Awaited<ReturnType<Handlers[M]>>
    const isV2 = world.usesV2(user)
    const isTrial = world.customers.get(user.customer)!.type === 'DEMO'
    const alerts = once((): AlertRecord[] =>
      world.alertsOf(user).filter(({ datetime }) => Date.now() - datetime.getTime() < 48 * HOUR),
    )
    return world.ownPlots(user).map((plot) => {
      const plannerNow = (): PlannerRecord =>
        ask(isV2 ? 'getCurrentPlannerV2' : 'getCurrentPlanner', plot.activeCropId!)!
      return { plot, ask, isV2, isTrial, plannerNow, planner: once(plannerNow), latestAlerts: alerts }
    })
  })
  const grown = visits.filter(({ plot }) => !!plot.activeCropId)
  return { world, format, visits, grown, tended: grown.filter(({ plot }) => plot.isActive) }
}

export type Demo = Awaited<ReturnType<typeof openDemo>>
export type Visit = Demo['visits'][number]

/** The same tests for demos that started at other hours of other seasons, and have run for a while. */
export const atAnyTime = (tests: (demo: Demo) => void) =>
  describe.each(moments)('a demo started on %s, %i hours later', (start, hoursLater) => {
    const demo = {} as Demo
    beforeAll(async () => void Object.assign(demo, await openDemo(start, hoursLater)))
    afterAll(() => void vi.useRealTimers())
    tests(demo)
  })

/** Those that differ are named with their plot. */
export function expectAgreement(answers: Told[]) {
  expect(answers.length).toBeGreaterThan(0)
  const differing = answers.filter(
    ([, told]) => new Set(Object.values(told).map((said) => JSON.stringify(said))).size > 1,
  )
  expect(differing.map(([{ _id }, told]) => ({ _id, ...told }))).toEqual([])
}

export const cardOf = ({ ask, isV2, plot }: Visit): ActionableItem[] =>
  isV2
    ? (ask('getActionableNotificationByPlotIdsV2', [{ _id: plot._id, name: '' }])[plot._id] as ActionableItem[])
    : ask('getActionableNotificationByPlotIds', [plot._id])!.filteredNotifications![plot._id]!

/** What weather, soil and models bring into the planner today. */
export const plannedToday = ({ world }: Demo, { timeline = [] }: PlannerRecord) =>
  timeline.filter(
    ({ datetime, isDynamicActivity }) =>
      isDynamicActivity && world.dayNumber(datetime!) === world.dayNumber(Date.now()),
  )

/** One plot of each customer. */
export const oneOfEach = (visits: Visit[]) =>
  visits.filter(({ plot }, at) => visits.findIndex((other) => other.plot.customer === plot.customer) === at)

/** "2 PM", from "14:00" and from what languages make of it. */
export const hourName = (time = '') =>
  /^\d\d:/.test(time)
    ? `${Number(time.slice(0, 2)) % 12 || 12} ${time < '12' ? 'AM' : 'PM'}`
    : time.replace(/\s/g, ' ').replace(/ \(.*/, '')
