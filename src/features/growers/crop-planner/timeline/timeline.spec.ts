/*
 * Runs `layOut` on small made-up planners and checks which entries get a row, where today falls,
 * what the progress counts and where growth stages open. Entries are dated relative to the day of
 * the run, because `layOut` compares them with the present day. Rows are told apart by their index
 * in the input, so a gap in the expected numbers is an entry that is hidden or sits in another's
 * card.
 */
import { describe, expect, it } from 'vitest'
import { formatAs } from '@/format'
import type { PlannerActivity, PlannerRecord } from '../backend'
import { generations, SPRAY } from './rules'
import { layOut, type Ahead, type Timeline } from './timeline'

/**
 * Counting from noon keeps the result on the intended calendar day even where a clock change makes
 * a day 23 or 25 hours long.
 */
const inDays = (days: number) => new Date(new Date().setHours(12, 0, 0, 0) + days * 86_400_000)

let count = 0
const entry = (days: number, fields: Partial<PlannerActivity> = {}): PlannerActivity => ({
  _id: `entry-${++count}`,
  date: formatAs('DD-MM-YYYY', inDays(days)),
  datetime: inDays(days),
  ...fields,
})
/**
 * All are dated today, so only degree days can set them apart. A `GDD_START` of 0 counts as
 * missing in `standing`, which then goes by the date.
 */
const planned = (GDD_START: number, GDD_END: number, GDD_DAY = GDD_START) =>
  entry(0, { GDD_START, GDD_END, GDD_DAY, ACTIVITY_NAME: String(GDD_START) })
const told = (days: number, ACTIVITY_TYPE: string, fields = {}) =>
  entry(days, { ACTIVITY_TYPE, isDynamicActivity: true, ...fields })

const places = ({ rows }: Timeline) => rows.map(({ index }) => index)
const stagesOf = ({ rows }: Timeline) => rows.map(({ stage }) => stage)

describe('by date', () => {
  const show = (timeline: PlannerActivity[], ahead?: Ahead, others?: PlannerRecord) =>
    layOut({ timeline, ...others }, generations.second, ahead)

  // Dates are DD-MM-YYYY, so comparing them as plain text could put day -40 after today; `dayOf`
  // turns them round first.
  it.each([
    ['entries of today stay, later ones wait', [-2, 0, 0, 3], [0, 1, 2], 1],
    ['the next entry is today’s, its day’s others wait', [-2, 3, 3, 4], [0, 1], 1],
    ['all past: today lies after them', [-5, -2, -2], [0, 1, 2], 3],
    ['days are no texts', [-40, -1, 0], [0, 1, 2], 2],
  ])('%s', (_, days, shown, today) => {
    const timeline = show(days.map((day) => entry(day)))
    expect(places(timeline)).toEqual(shown)
    expect(timeline.today).toBe(today)
  })

  it('reveals a limit’s worth, and a day’s forecasts still in one row', () => {
    const rain = [5, 5, 5].map((day) => told(day, 'RAINFALL_CHANCE'))
    // Day 15 lies beyond the limit of 14 and sets `stopped`, so day 13 behind it stays hidden
    // although it is within reach.
    const all = [entry(0), ...rain, entry(14), entry(15), entry(13)]
    expect(places(show(all))).toEqual([0])
    const revealed = show(all, { day: formatAs('YYYYMMDD', inDays(14))! })
    expect(places(revealed)).toEqual([0, 1, 4])
    expect(revealed.rows[1]!.group).toHaveLength(3)
    // The three forecasts are uncounted, but hidden entries do count when the plan goes by date:
    // days 0, 14, 15 and 13.
    expect(revealed.counted).toHaveLength(4)
  })

  it('opens a stage above the next row when it begins inside a card', () => {
    const spray = (GDD_DAY: number) => told(0, 'DISEASE_PREDICTION', { GDD_DAY, identifier: 'X' })
    const stages = [
      ['C', 200],
      ['A', 0],
      ['B', 100.9],
    ].map(([stageName, stageStartGDD]) => ({ stageName, stageStartGDD }) as object)
    const timeline = show([spray(10), spray(100), entry(0, { GDD_DAY: 110 }), entry(0, { GDD_DAY: 900 })], undefined, {
      cropProperties: { stages },
    })
    // The table is sorted by start and 100.9 is cut to 100, so the spray at 100 reaches B. It sits
    // in the first row's card, so B waits for the entry at 110.
    expect(stagesOf(timeline)).toEqual(['A', 'B', 'C'])
    expect(timeline.rows[0]).toMatchObject({ kind: SPRAY, group: [{ GDD_DAY: 10 }, { GDD_DAY: 100 }] })
    expect(timeline.advisories.diseases).toHaveLength(2)
  })
})

describe('by warmth', () => {
  const timeline = [planned(0, 50), planned(10, 90), planned(100, 200, 120), planned(350, 380), planned(310, 400)]
  const show = (totalGDD: number | undefined, ahead?: Ahead) =>
    layOut({ timeline, totalGDD, gddBasedPlanner: true }, generations.second, ahead)

  it('shows what is due, and counts nothing else', () => {
    const present = show(110)
    expect(places(present)).toEqual([0, 1, 2])
    expect(present.counted).toHaveLength(3)
    expect(present.today).toBe(2)
    // At 110 the range 10 to 90 is over and 100 to 200 is running. Today lies above the third row,
    // since 110 does not exceed its `GDD_DAY` of 120.
    expect(present.rows.map(({ standing }) => standing)).toEqual(['due', 'past', 'due'])
  })

  it('finds today by the date where no entry names its degree day, however long the plan goes on', () => {
    const task = (days: number, from: number, to: number) => entry(days, { GDD_START: from, GDD_END: to })
    const entries = [task(-9, 10, 90), task(-3, 100, 200), told(0, 'SMART_IRRIGATION'), task(2, 100, 200), task(9, 210, 300)] // prettier-ignore
    const present = layOut({ timeline: entries, totalGDD: 110, gddBasedPlanner: true }, generations.second)
    // The range from 100 is open at 110, yet a date two days off makes that task soon. The one
    // from 210 is ahead and gets no row.
    expect([places(present), present.today]).toEqual([[0, 1, 2, 3], 2])
    expect(present.rows.map(({ standing }) => standing)).toEqual(['past', 'due', 'due', 'soon'])
  })

  it('knows a total of 0 from none', () => {
    expect(places(show(0))).toEqual([0])
    // Without a total the dates decide, and all five entries are of today.
    expect(places(show(undefined))).toHaveLength(5)
    expect(show(0).counted).toHaveLength(1)
    expect(show(undefined).counted).toHaveLength(5)
  })

  it('reveals up to the first entry beyond the forecast', () => {
    // 350 exceeds 340 and ends the reveal, so 310 behind it stays hidden too; a limit of exactly
    // 350 lets both through.
    expect(places(show(300, { warmth: 340 }))).toEqual([0, 1, 2])
    expect(places(show(300, { warmth: 350 }))).toEqual([0, 1, 2, 3, 4])
    expect(
      places(layOut({ timeline, totalGDD: 300, gddBasedPlanner: true }, generations.first, { warmth: 340 })),
    ).toEqual([0, 1, 2, 4])
  })
})

it.each<[string, PlannerRecord, number | undefined]>([
  ['has a harvest behind it', { cropDetails: { harvestDate: inDays(-1) } }, undefined],
  ['is not the present one', { currentSeason: false }, undefined],
  ['runs, though all of its plan is past', { currentSeason: true }, 3],
])('a season has no today once it is over: it %s', (_, season, today) => {
  const timeline = layOut({ ...season, timeline: [entry(-5), entry(-2), entry(-2)] }, generations.second)
  // Without a today the planner opens at the first row of its last day, here row 1 of the two on
  // day -2.
  expect([timeline.today, timeline.start]).toEqual([today, today ?? 1])
})

it('opens the second framework’s stages on their days, and skips those without an entry', () => {
  const stage = (stageName: string, from: number, to: number) => ({
    stageName,
    stageCode: stageName,
    startDate: inDays(from),
    endDate: inDays(to),
  })
  const stages = [stage('S1', -30, -21), stage('S2', -20, -11), stage('S3', -10, 0)]
  const timeline = layOut(
    { timeline: [entry(-26), entry(-25), entry(-6), entry(4)], cropProperties: { stages } },
    generations.v2,
  )
  expect(stagesOf(timeline)).toEqual(['S1', undefined, 'S3', undefined])
  // S2 has no entry but is stepped over on the way to S3, so it counts as passed.
  expect(timeline.stagesPassed).toBe(3)
})
