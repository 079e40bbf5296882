import { flushPromises } from '@vue/test-utils'
import { effectScope, type EffectScope } from 'vue'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { RemoteError } from '@/backend'
import { createVisit, type Visit } from './visit'

const { call, entitled } = vi.hoisted(() => ({ call: vi.fn(), entitled: new Set<string>() }))
vi.mock('@/backend', async (original) => ({ ...(await original<typeof import('@/backend')>()), call }))
vi.mock('@/session', async (original) => ({
  ...(await original<typeof import('@/session')>()),
  hasEntitlement: (name: string) => entitled.has(name),
}))

const plot = {
  _id: 'p1',
  farmId: 'f1',
  sensorId: 't1',
  sensorNodes: ['d1'],
  crop: { cropIdentifier: 'KIRVO_CROP_GRAPE', totalGDD: 10 },
}
const band = { startRange: 0, endRange: 10, status: 'OPTIMUM' }
let answers: Record<string, unknown>
let scope: EffectScope
let visit: Visit

beforeEach(() => {
  entitled.clear()
  answers = {
    getPlotDetails: plot,
    'dashboardV3.DeviceDetails': { deviceType: 'GSM_GATEWAY', sensors: ['TC', 'SOIL_B', 'SOIL_C'] },
    'dashboardV3.getOptimumRangeStatusColors': [{ key: 'OPTIMUM', colour: '#0f0' }],
    'dashboardV3.getDefaultOptimumRange': [{ propertyIdentifier: 'temperature', properties: { ranges: [band] } }],
    'dashboardV3.getSmartIrrigationConfigAndAdvice': {
      sensorConfiguration: { SOIL_B: [{ min: 0, max: 10, status: 'WET' }] },
    },
    doesFarmHasMainUnit: true,
  }
  call.mockReset().mockImplementation(async (method: string) => {
    if (answers[method] instanceof Error) throw answers[method]
    return answers[method]
  })
  scope = effectScope()
  visit = scope.run(() => createVisit('p1'))!
})
afterEach(() => scope.stop())

const asked = (method: string) => call.mock.calls.filter(([name]) => name === method).length

it('asks for nothing until somebody reads it, then once for all readers', async () => {
  expect(call).not.toHaveBeenCalled()
  for (const sensor of ['SOIL_B', 'SOIL_C', 'TC', 'HUM', 'TC'] as const) void visit.optimumRanges(sensor).data
  await flushPromises()
  expect(visit.optimumRanges('SOIL_B').data).toEqual([{ startRange: 0, endRange: 10, status: 'WET' }])
  expect(visit.optimumRanges('SOIL_C').data).toBeNull()
  expect(visit.optimumRanges('TC').data).toEqual([band])
  for (const [method] of call.mock.calls)
    expect([method, asked(method)]).toEqual([method, method === 'dashboardV3.getOptimumRangeForSensor' ? 2 : 1])
})

it('leaves readings without colour when anything on the way to the ranges fails', async () => {
  answers['dashboardV3.getAgroZoneByZipcode'] = new RemoteError(500, 'Busy')
  const ranges = ['TC', 'SOIL_B'].map((sensor) => visit.optimumRanges(sensor as 'TC'))
  ranges.forEach(({ data }) => data)
  await flushPromises()
  expect(ranges.map(({ data, loading, error }) => ({ data, loading, error }))).toEqual([
    { data: null, loading: false, error: undefined },
    { data: null, loading: false, error: undefined },
  ])
})

it('keeps a failure until the user tries again, then asks anew for all that failed before it', async () => {
  answers.getPlotDetails = new RemoteError(500, 'Busy')
  void visit.device.data
  void visit.batAndRssiDetails.data
  await flushPromises()
  expect(visit.device.error).toBeDefined()
  expect(asked('getPlotDetails')).toBe(1)

  answers.getPlotDetails = plot
  await visit.device.reload()
  expect(visit.device.error).toBeUndefined()
  expect(visit.device.data?.sensors.has('TC')).toBe(true)
  expect(asked('getPlotDetails')).toBe(2)
})

it('changes nothing once the visit is over', async () => {
  const { device } = visit
  void device.data
  scope.stop()
  await flushPromises()
  expect(device.data).toBeUndefined()
})

it('shows the irrigation card where a farm has a main unit and the customer has bought it', async () => {
  const shows = async () => {
    const scope = effectScope()
    const { showIrrigationV2SMCard: card } = scope.run(() => createVisit('p1'))!
    await card.get()
    await flushPromises()
    return card.data
  }
  expect(await shows()).toBe(false)
  entitled.add('ENABLE_CROP_FRAMEWORK_V2')
  expect(await shows()).toBe(false)
  entitled.add('ENABLE_CROP_V2_IRRIGATION')
  expect(await shows()).toBe(true)
  answers.doesFarmHasMainUnit = false
  expect(await shows()).toBe(false)
})
