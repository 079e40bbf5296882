import { flushPromises } from '@vue/test-utils'
import dayjs from 'dayjs'
import { effectScope, type EffectScope } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Visit } from '@/features/growers/plot-visit/visit'
import { timeframesOf } from '@/ui/readings/timeframes'
import { createDetails, type Details } from './useDetails'

const call = vi.hoisted(() => vi.fn())
vi.mock('@/backend', async (original) => ({ ...(await original<typeof import('@/backend')>()), call }))

const now = new Date(2026, 11, 23, 15, 5)
const [daily, weekly, , custom] = timeframesOf('TC')
const visit = { plotId: 'p1', openedAt: now, plot: { get: async () => ({ sensorId: 's1' }) } } as unknown as Visit

let answers: Record<string, unknown>
let scope: EffectScope
let details: Details

beforeEach(() => {
  answers = {
    'dashboardV3.SensorDataInRange': [{ value: 95000, datetime: now }],
    'dashboardV3.getCurrentSensorData': { value: 95012.3, datetime: now },
    evapotranspirationActualAnalytics: [
      { createdOn: now, actualETs: { evapoTranspiration: 4.2 } },
      { createdOn: now },
      { actualETs: { evapoTranspiration: 5 } },
    ],
  }
  call.mockReset().mockImplementation(async (method: string) => answers[method])
  scope = effectScope()
  details = scope.run(() => createDetails(visit))!
})
afterEach(() => scope.stop())

const asked = (method: string) => call.mock.calls.filter(([name]) => name === method)
const trends = () => asked('dashboardV3.SensorDataInRange').map(([, { start, end }]) => [start, end])

test('asks once for a fixed time; going back forgets all but the last day', async () => {
  for (const timeframe of [daily!, weekly!, daily!, weekly!]) await details.trend('PRES', timeframe)
  const lastWeek = [dayjs(now).subtract(7, 'day').toDate(), now]
  expect(trends()).toEqual([[dayjs(now).subtract(1, 'day').toDate(), now], lastWeek])
  details.forget('PRES')
  for (const timeframe of [daily!, weekly!]) await details.trend('PRES', timeframe)
  expect(trends().slice(2)).toEqual([lastWeek])
})

test('asks each time for picked days; before any are picked they are the last day', async () => {
  await details.trend('PRES', custom!)
  await details.trend('PRES', daily!)
  expect(trends()).toHaveLength(1)
  details.pickedRange.value = { startDate: new Date(2026, 11, 1), endDate: new Date(2026, 11, 2) }
  await details.trend('PRES', custom!)
  await details.trend('PRES', custom!)
  expect(trends().slice(1)).toEqual(Array(2).fill([new Date(2026, 11, 1), new Date(2026, 11, 2)]))
})

test('renews the latest reading with each new trend, and keeps it when that fails', async () => {
  await details.trend('PRES', daily!)
  await flushPromises()
  expect(details.latest('PRES').data?.value).toBeCloseTo(950.123)
  call.mockImplementation(async (method: string) => {
    if (method === 'dashboardV3.getCurrentSensorData') throw new Error('Busy')
    return answers[method]
  })
  await details.trend('PRES', weekly!)
  await details.trend('PRES', weekly!)
  await flushPromises()
  expect(asked('dashboardV3.getCurrentSensorData')).toHaveLength(2)
  expect(details.latest('PRES').data?.value).toBeCloseTo(950.123)
})

test('dates a day’s water on the day itself, and leaves out what is unknown', async () => {
  expect(await details.trend('ETO', weekly!)).toEqual([{ value: 4.2, datetime: new Date(2026, 11, 22, 15, 5) }])
  expect(timeframesOf('ETO').map(({ param }) => param)).toEqual(['weekly', 'monthly', 'custom'])
})
