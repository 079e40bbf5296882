// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { answer, later, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import PauseSubscription from './PauseSubscription.vue'

/**
 * Vitest moves `vi.mock` above the imports, so a plain constant would not exist yet when the
 * factory uses it.
 */
const goBack = vi.hoisted(() => vi.fn())
// Everything else in the session stays real; only the step back is replaced.
vi.mock('@/session', async (original) => ({ ...(await original<object>()), goBack }))

const paused = { deviceSerialNo: '8612', pauseData: {} }
const open = () => show(PauseSubscription, { deviceSerialNo: '8612' })

beforeEach(() => {
  goBack.mockReset()
  signedIn()
})

it('leads back from a device that is paused already, but nobody who has left meanwhile', async () => {
  // The answer is held back, so both pages are still waiting when one is unmounted.
  const line = later<typeof paused>()
  answer({ getDeviceDetailsForSubscriptionChange: () => line.promise })
  const [left] = [await open(), await open()]
  left.unmount()
  line.give(paused)
  await settled()
  // No call would mean that the open page stayed, two that the closed one navigated as well.
  expect(goBack).toHaveBeenCalledOnce()
})

it('says that the device did not load, and asks anew', async () => {
  answer({ getDeviceDetailsForSubscriptionChange: new Error('busy') })
  const page = await open()
  expect([page.find('[role=alert]').exists(), goBack.mock.calls]).toEqual([true, []])
  answer({ getDeviceDetailsForSubscriptionChange: { deviceSerialNo: '8612' } })
  await page.get('[role=alert] button').trigger('click')
  await settled()
  expect(page.text()).toContain('8612')
})

it('says whose season ends where several plots have the name', async () => {
  // Both plots are called Plot 1, and the sensor nodes alone tell them apart: serial River is
  // found on the second farm.
  const farms = ['Hill', 'River'].map((name) => ({ name, plots: [plot({ name: 'Plot 1', sensorNodes: [name] })] }))
  answer({
    getAllFarm: farms,
    getDeviceDetailsForSubscriptionChange: { deviceSerialNo: 'River', plotData: { name: 'Plot 1' } },
  })
  expect((await show(PauseSubscription, { deviceSerialNo: 'River' })).text()).toContain('Plot 1, River')
})
