/*
 * Runs `loadCardReadings` against a mocked backend whose answers stand in one table, by method
 * name. Tests replace single answers, with an Error for a failing request, and then look at the
 * result, at what was handed over meanwhile and at which methods were asked.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { PlotRecord } from '@/backend'
import { loadCardReadings, type CardReadings } from './cardReadings'

const { call } = vi.hoisted(() => ({ call: vi.fn() }))
vi.mock('@/backend', () => ({ call }))
vi.mock('@/notices', () => ({ showError: vi.fn() }))
vi.mock('@/session', () => ({ hasEntitlement: () => false }))

/**
 * The 150 degree days pick the stage below, and the gateway is no soil unit, so temperature and
 * humidity are asked for.
 */
const plot: PlotRecord = {
  _id: 'p',
  name: 'p',
  crop: { cropIdentifier: 'GRAPE', totalGDD: 150 },
  soil: { identifier: 'CLAY' },
  geoCode: { zipcode: '422209' },
  sensorData: { deviceType: 'GSM_GATEWAY' },
}
const stage = (gddStart: number | 'DEFAULT', gddEnd: number | 'DEFAULT', status: string) => ({
  gddStart,
  gddEnd,
  ranges: [{ status, startRange: 0, endRange: 9 }],
})
const answers: Record<string, unknown> = {}

beforeEach(() => {
  // Puts back the answers that an earlier test has replaced.
  Object.assign(answers, {
    getClimaticZoneByZipcode: { _id: 'zone' },
    getV2IrrigationStatusData: { irrigationData: { irrigationRequired: true, datetime: new Date() } },
    getOptimumRangeExcelForVariety: {
      statusColors: { GOOD: '#0f0' },
      configData: [
        {
          cropIdentifier: 'GRAPE',
          propertyIdentifier: 'temperature',
          properties: [stage(0, 100, 'LOW'), stage(101, 200, 'GOOD'), stage('DEFAULT', 'DEFAULT', 'ANY')],
        },
        {
          cropIdentifier: 'DEFAULT',
          propertyIdentifier: 'humidity',
          properties: [stage(0, 100, 'LOW'), stage('DEFAULT', 'DEFAULT', 'ANY')],
        },
      ],
    },
    getSoilMoistureDataForOptimumRange: {
      configData: [{ cropIdentifier: 'DEFAULT', configuration: {} }, { cropIdentifier: 'GRAPE' }],
    },
  })
  // The reset also clears the recorded calls, which the tests read by position and by name.
  call.mockReset().mockImplementation(async (method: string) => {
    if (answers[method] instanceof Error) throw answers[method]
    return answers[method]
  })
})

const load = (advisesIrrigation = false, meanwhile = (_: CardReadings) => {}) =>
  loadCardReadings({
    plot,
    ask: call,
    advisesIrrigation,
    // No start of season is known, so the stage must follow from totalGDD alone.
    seasonStart: async () => undefined,
    showIrrigationDial: async () => true,
    meanwhile,
  })
/**
 * Sorted, so that the order in which parallel requests start does not matter.
 */
const asked = () => call.mock.calls.map(([method]) => method).sort()

test('readings are judged by the present stage of the crop; what is wrong with the soil leaves the air alone', async () => {
  const judged = await load()
  // 150 lies within 101 to 200, hence GOOD for temperature. Humidity has only 0 to 100, so its
  // DEFAULT stage applies, and its entry for any crop counts as the crop has none.
  expect(judged.bands).toEqual({
    TC: [{ status: 'GOOD', startRange: 0, endRange: 9 }],
    HUM: [{ status: 'ANY', startRange: 0, endRange: 9 }],
  })
  // The zone is asked for first, as the second call needs its id in the filter.
  expect(call.mock.calls[1]![1]).toMatchObject({ climaticZoneId: { $in: ['zone', 'DEFAULT'] } })

  answers.getSoilMoistureDataForOptimumRange = new Error('busy')
  const found = vi.fn()
  await expect(load(false, found)).rejects.toThrow('busy')
  // The air's bands are handed over once although the whole load rejects.
  expect(found).toHaveBeenCalledExactlyOnceWith(judged)
  answers.getOptimumRangeExcelForVariety = new Error('busy')
  await expect(load()).rejects.toThrow('busy')
})

test('irrigation advice takes the place of soil moisture, and asks for no zone', async () => {
  expect((await load(true)).irrigation).toMatchObject({ irrigationRequired: true })
  // Neither the zone nor soil moisture may appear here.
  expect(asked()).toEqual(['getOptimumRangeExcelForVariety', 'getV2IrrigationStatusData'])
  answers.getV2IrrigationStatusData = null
  // An empty answer is no failure: the load resolves without irrigation advice.
  expect((await load(true)).irrigation).toBeUndefined()
})
