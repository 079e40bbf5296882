// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { handOverPlot, RemoteError } from '@/backend'
import { reloadPage } from '@/session'
import { answer, calls, callsOf, leave, onPage, plot, settled, signedIn } from '@/testing'
import { createVisit, type Visit } from './visit'

// Keeps the real session and replaces only the reload, so that a test can count it.
vi.mock('@/session', async (original) => ({ ...(await original<object>()), reloadPage: vi.fn() }))

const band = { startRange: 0, endRange: 10, status: 'OPTIMUM' as const }
let visit: Visit

// The answers must be in place before the visit is created. Each test gets a visit of its own,
// because a visit keeps what it has loaded. SOIL_C is among the sensors but has no irrigation
// bands, which the first test relies on.
beforeEach(() => {
  answer({
    getPlotDetails: plot(),
    'dashboardV3.DeviceDetails': { deviceType: 'GSM_GATEWAY', sensors: ['TC', 'SOIL_B', 'SOIL_C'] },
    'dashboardV3.getOptimumRangeStatusColors': [{ key: 'OPTIMUM', colour: '#0f0' }],
    'dashboardV3.getDefaultOptimumRange': [{ propertyIdentifier: 'temperature', properties: { ranges: [band] } }],
    'dashboardV3.getSmartIrrigationConfigAndAdvice': {
      sensorConfiguration: { SOIL_B: [{ min: 0, max: 10, status: 'WET' }] },
    },
    doesFarmHasMainUnit: true,
  })
  visit = onPage(() => createVisit('plot-1'))
})

it('asks for nothing until somebody reads it, then once for all readers', async () => {
  expect(calls()).toEqual([])
  // Reading `data` is what starts the loading, so the value itself can be dropped. TC is read
  // twice on purpose.
  for (const sensor of ['SOIL_B', 'SOIL_C', 'TC', 'HUM', 'TC'] as const) void visit.optimumRanges(sensor).data
  await settled()
  expect(visit.optimumRanges('SOIL_B').data).toEqual([{ startRange: 0, endRange: 10, status: 'WET' }])
  expect(visit.optimumRanges('SOIL_C').data).toBeNull()
  expect(visit.optimumRanges('TC').data).toEqual([band])
  const made = calls().filter((method) => method !== 'dashboardV3.getOptimumRangeForSensor')
  // The set is as large as the list only if no method was called twice. The method filtered out
  // may be called again with other arguments, here exactly twice.
  expect([made.length, calls().length]).toEqual([new Set(made).size, made.length + 2])
})

it('leaves readings without colour when anything on the way to the ranges fails', async () => {
  answer({ 'dashboardV3.getAgroZoneByZipcode': new RemoteError(500, 'Busy') })
  const ranges = ['TC', 'SOIL_B'].map((sensor) => visit.optimumRanges(sensor as 'TC'))
  ranges.forEach(({ data }) => data)
  await settled()
  // Null means settled without ranges, while undefined would mean still waiting. The failure isn't
  // passed on as an error.
  expect(ranges.map(({ data, loading, error }) => ({ data, loading, error }))).toEqual([
    { data: null, loading: false, error: undefined },
    { data: null, loading: false, error: undefined },
  ])
})

it('keeps a failure until the user tries again, then asks anew for all that failed before it', async () => {
  answer({ getPlotDetails: new RemoteError(500, 'Busy') })
  void visit.device.data
  // Both need the plot, so its one failed request fails them together and isn't repeated for the
  // second reader.
  void visit.batAndRssiDetails.data
  await settled()
  expect(visit.device.error).toBeDefined()
  expect(callsOf('getPlotDetails')).toHaveLength(1)

  answer({ getPlotDetails: plot() })
  await visit.device.reload()
  expect(visit.device.error).toBeUndefined()
  expect(visit.device.data?.sensors.has('TC')).toBe(true)
  // One failed request and one retry: reloading the device also asks again for the plot that it
  // depends on.
  expect(callsOf('getPlotDetails')).toHaveLength(2)
})

it('changes nothing once the visit is over', async () => {
  const { device } = visit
  // Read before leaving, so that an answer is still on its way when the page closes.
  void device.data
  leave()
  await settled()
  expect(device.data).toBeUndefined()
})

it('begins anew where the plot has changed since the list, and never builds the page that one has gone on to', async () => {
  // The visit that is left comes first, so a late reload from it would add to the count at the
  // end.
  for (const isLeft of [true, false]) {
    // The season handed over differs from the one that `getPlotDetails` answers, which makes the
    // plot count as changed.
    handOverPlot({ ...plot(), activeCropId: 'last-season' })
    void onPage(() => createVisit('plot-1')).plot.getAnswer()
    if (isLeft) leave()
    await settled()
  }
  await vi.waitFor(() => expect(reloadPage).toHaveBeenCalled())
  expect(reloadPage).toHaveBeenCalledOnce()
})

it('shows the irrigation card where a farm has a main unit and the customer has bought it', async () => {
  const shows = async () => {
    // A new visit each time, since an earlier one would keep its answer after the entitlements
    // change.
    const { showIrrigationV2SMCard: card } = onPage(() => createVisit('plot-1'))
    await card.get()
    await settled()
    return card.data
  }
  expect(await shows()).toBe(false)
  signedIn({ entitlements: ['ENABLE_CROP_FRAMEWORK_V2'] })
  expect(await shows()).toBe(false)
  signedIn({ entitlements: ['ENABLE_CROP_FRAMEWORK_V2', 'ENABLE_CROP_V2_IRRIGATION'] })
  expect(await shows()).toBe(true)
  // Both entitlements are still held here, so only the missing main unit can hide the card.
  answer({ doesFarmHasMainUnit: false })
  expect(await shows()).toBe(false)
})
