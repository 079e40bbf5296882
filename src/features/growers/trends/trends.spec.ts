// @vitest-environment happy-dom
import { expect, onTestFinished, test, vi } from 'vitest'
import type { Reading } from '@/backend'
import { lateSaves } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { later } from '@/testing/backend'
import { openPage, show } from '@/testing/page'
import type { TrendsRecord } from './backend'
import { kinds } from './cards/kinds'
import { dayByDay, inOrder, rainByDay, withGaps } from './cards/series'
import { lastEnd, provideTrends, seasonRange } from './page/useTrends'

const HOUR = 3_600_000
/**
 * Months count from zero, so 2 is March: at(4, 13) is 4 March 2024, 13:00 local time.
 */
const at = (day: number, hour = 0) => new Date(2024, 2, day, hour)
const reading = (day: number, hour: number, value: number): Reading => ({ value, datetime: at(day, hour) })

// A day counts only if the range holds it whole: a start at 01:00 drops the 4th, an end at noon on
// the 5th drops the 5th. In the last case no whole day is left, and then the days come back
// regardless of the range.
test.each([
  ['from a midnight on', at(4), at(6, 12), [reading(4, 13, 5), reading(5, 9, 1)]],
  ['without a day that began before', at(4, 1), at(6, 12), [reading(5, 9, 1)]],
  ['without a day that went on', at(4), at(5, 12), [reading(4, 13, 5)]],
  ['of part of a day where there is no other', at(4, 1), at(4, 20), [reading(4, 13, 5), reading(5, 9, 1)]],
])('rain adds up by day, %s, and never of today', (_, startDate, endDate, days) => {
  // Today is 6 March here, so the 9 that fell at 01:00 is left out in every case. Only Date is
  // faked; timers keep running.
  vi.useFakeTimers({ now: at(6, 12), toFake: ['Date'] })
  onTestFinished(() => void vi.useRealTimers())
  const undated = { value: 7 } as Reading
  const readings = [
    undated,
    reading(4, 13, 3),
    reading(4, 1, 2),
    reading(5, 2, NaN),
    reading(5, 9, 1),
    reading(6, 1, 9),
  ]
  // The 4th gives 3 + 2 = 5 and carries the time of its latest reading, 13:00, though the readings
  // come unsorted. The undated 7 and the NaN add nothing.
  expect(rainByDay(readings, { startDate, endDate })).toEqual(days)
})

test('water stands at the day on which the crop drank it, and nowhere without one', async () => {
  const drunk = (evapoTranspiration: number, createdOn?: Date) => ({ actualETs: { evapoTranspiration }, createdOn })
  // The amount is dated a day after the crop drank it: 4, created on the 5th at 09:00, belongs to
  // the 4th at 09:00. The 9 has no date and is dropped.
  answer({ evapotranspirationActualAnalytics: [drunk(9), drunk(4, at(5, 9))] })
  const source = { plotId: 'plot-1', sensorId: 'sensor-1', cropId: async () => undefined }
  expect(await kinds.ETO.load(source, { days: 7 })).toEqual({ points: [reading(4, 9, 4)] })
})

test('a silence parts the line, and a zero does not', () => {
  // Sorted, these are 0, 1, 2, 3, 12 and 13 o'clock. The nine hours from 3 to 12 put a null
  // between them, and the eleven from 13 to the end of the range put one last; steps of an hour
  // put none.
  const hours = [13, 0, 2, 1, 3, 12].map((hour) => reading(5, hour, 0))
  const values = withGaps(inOrder(hours), { startDate: at(5), endDate: at(6) }).map(([, value]) => value)
  expect(values).toEqual([0, 0, 0, 0, null, 0, 0, null])
})

test('a day without a value leaves its place empty', () => {
  // Only 50 hours lie between the two readings, yet they touch four calendar days. Places are
  // counted by date, not by spans of 24 hours.
  const places = dayByDay([reading(5, 23, 1), reading(8, 1, 0)]).map(([date, value]) => [date.getDate(), value])
  expect(places).toEqual([
    [5, 1],
    [6, null],
    [7, null],
    [8, 0],
  ])
})

// Half a year from 31 August would be 31 February, so the end is held to 29 February, the last day
// of that month. A harvest on 1 October comes sooner and wins; one on 1 June comes later and does
// not.
test.each([
  ['longer than half a year', new Date(2023, 7, 31), new Date(2024, 5, 1), new Date(2024, 1, 29)],
  ['with its harvest', new Date(2023, 7, 31), new Date(2023, 9, 1), new Date(2023, 9, 1)],
  ['that nobody has ended', new Date(2023, 7, 31), undefined, new Date(2024, 1, 29)],
])('a season %s', (_, createdOn, harvestDate, endDate) => {
  expect(seasonRange({ _id: '', plotId: '', crop: { cropIdentifier: 'GRAPE' }, createdOn, harvestDate })).toEqual({
    startDate: createdOn,
    endDate,
  })
})

test('periods end with the harvest, and last half a year at most', () => {
  const january = new Date(2024, 0, 1)
  // Compared by day alone, since the hour of the end is of no concern here. Without a harvest, 1
  // January runs to 1 July.
  expect(lastEnd(january, at(1)).toDateString()).toBe(at(1).toDateString())
  expect(lastEnd(january).toDateString()).toBe(new Date(2024, 6, 1).toDateString())
})

const TEMPERATURE = 'getTemprateureAnalytics'

/**
 * Signs in and sets the answers before the page opens, because its cards ask as soon as they are
 * there. What record holds is spread last and so replaces the defaults.
 */
async function open(record: Partial<TrendsRecord> = {}) {
  signedIn({ entitlements: ['ENABLE_GROWING_DEGREE_DAYS'] })
  answer({
    getPlantationDetailsForTrends: {
      _id: 'plot-1',
      name: 'Thompson',
      sensorId: 'sensor-1',
      sensorNodes: ['1'],
      sensorMap: { TC: true },
      isActive: true,
      ...record,
    },
    [TEMPERATURE]: [{ value: '21.5', datetime: new Date() }],
  })
  const page = await openPage('/analytics/sensor/sensor-1?plot=plot-1')
  return {
    page,
    // Finds a tab by its exact text and throws where there is none. The click must be awaited for
    // the page to be redrawn.
    pick: (name: string) =>
      page
        .findAll('[role=tab]')
        .find((tab) => tab.text() === name)!
        .trigger('click'),
  }
}

test('one tap shows another period, and a late answer to the one before changes nothing', async () => {
  const { page, pick } = await open()
  // The page opens on a period of one day, for which degree days are not asked at all.
  expect([callsOf(TEMPERATURE), callsOf('getGDDAnalytics/v2')]).toEqual([[['sensor-1', 1]], []])

  // Holds the monthly answer back until the weekly one is on screen, so that the answers arrive in
  // the reverse order of the taps.
  const month = later<Reading[]>()
  answer({ [TEMPERATURE]: (_, days) => (days === 30 ? month.promise : [{ value: 7, datetime: new Date() }]) })
  await pick('Monthly')
  await pick('Weekly')
  await settled()
  month.give([{ value: 30, datetime: new Date() }])
  await settled()
  // The weekly 7 must still stand after the monthly 30 has come in.
  expect(page.find('[data-sensor=TC] dl').text()).toContain('7.00')
  expect(callsOf('getGDDAnalytics/v2')).toEqual([
    ['plot-1', 30],
    ['plot-1', 7],
  ])
})

test('of a device that is gone, each card asks once for the last day it knew', async () => {
  // Some 83 days back, so none of the usual periods counted from today would reach it.
  const last = new Date(Date.now() - 2000 * HOUR)
  const { page } = await open({ sensorNodes: [], oldDeviceData: true, lastSensorData: { datetime: last } })
  // Two copies, because setHours changes a date in place. They become the first and the last
  // millisecond of that local day.
  const [startDate, endDate] = [new Date(last), new Date(last)]
  startDate.setHours(0, 0, 0, 0)
  endDate.setHours(23, 59, 59, 999)
  expect(callsOf(TEMPERATURE)).toEqual([['sensor-1', 'CUSTOM', { startDate, endDate }]])
  expect(page.find('[role=tab]').exists()).toBe(false)
})

test.each([
  ['a season that is over', 'season-1', { startDate: at(1), endDate: at(15) }],
  ['a device that is gone', undefined, { startDate: at(20), endDate: new Date(Number(at(21)) - 1) }],
])('of %s, chosen days outlive late answers, until these tell of other ends', async (_, seasonId, others) => {
  // The answers below read this object whenever they are called, so changing it later changes what
  // the next load brings.
  const known = { harvestDate: at(18), isActive: true }
  answer({
    // Each answer builds createdOn anew: equal times in new objects must not count as other ends
    // and discard the chosen days.
    getCropHistoryData: () => ({ createdOn: at(1), harvestDate: known.harvestDate }),
    getPlantationDetailsForTrends: () => ({
      isActive: known.isActive,
      oldDeviceData: true,
      lastSensorData: { datetime: at(20, 9) },
    }),
  })
  let trends!: ReturnType<typeof provideTrends>
  // provideTrends has to run within a component's setup; the component itself draws nothing.
  await show({ setup: () => ((trends = provideTrends('plot-1', seasonId)), () => null) })
  const shownAfterLateSave = async () => {
    // Raising the counter makes the trends load again, as they do after a late save.
    lateSaves.value++
    await settled()
    return trends.period.value.range
  }
  const chosen = { startDate: at(4), endDate: at(5) }
  trends.pickRange(chosen)
  expect(await shownAfterLateSave()).toEqual(chosen)
  // The season now ends on the 15th rather than the 18th, and the device is no longer active. Each
  // case heeds one of the two, and its range falls back from the 4th and 5th to the new ends.
  Object.assign(known, { harvestDate: at(15), isActive: false })
  expect(await shownAfterLateSave()).toEqual(others)
})

test('an empty answer, none and a failed one look different', async () => {
  answer({})
  const { page, pick } = await open()
  // An empty list keeps the card and says so, an error offers another try, and null takes the card
  // away. Each step asks anew, by another period or by the retry button.
  answer({ [TEMPERATURE]: [] })
  await pick('Weekly')
  await settled()
  expect(page.find('[data-sensor=TC]').text()).toContain('No data available.')
  answer({ [TEMPERATURE]: new Error('busy') })
  await pick('Monthly')
  await settled()
  expect(page.find('[data-sensor=TC]').text()).toContain('Try again')
  answer({ [TEMPERATURE]: null })
  await page.find('[data-sensor=TC] .retry-line button').trigger('click')
  await settled()
  expect(page.find('[data-sensor=TC]').exists()).toBe(false)
})

test('a first day without a last one holds the report, and is forgotten with its tab', async () => {
  const { page, pick } = await open({ canExportData: true })
  const click = async (selector: string) => {
    // Looks in the whole document and waits, as a calendar may appear late and outside the page's
    // own element.
    const element = await vi.waitUntil(() => document.querySelector<HTMLElement>(selector))
    element.click()
    await settled()
  }
  const isHeld = () => page.find<HTMLButtonElement>('.trends-export button').element.disabled

  await pick('Custom')
  await click('#start-date')
  // Nine months back is further than the half year a period may last. Were this first day
  // remembered, the last day could be no later than about three months ago.
  for (let back = 0; back < 9; back++) await click('[aria-label="Previous month"]')
  await click('td button:not([disabled])')
  expect(isHeld()).toBe(true)

  await pick('Weekly')
  await settled()
  expect(isHeld()).toBe(false)
  await pick('Custom')
  await click('#end-date')
  // An open day in the calendar for the last day shows that the first one no longer limits it.
  expect(document.querySelector('td button:not([disabled])')).not.toBeNull()
})
