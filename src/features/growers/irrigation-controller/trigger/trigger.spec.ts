// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { connectionStatus } from '@/backend'
import { notSent, unanswered } from '@/errors'
import { openQuestion, toast } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { later } from '@/testing/backend'
import { show } from '@/testing/page'
import { IrrigationButton, IrrigationControl } from '..'
import type { IrrigationStatusRecord } from '../backend'

const STATUS = 'irrigationIntegration.getPlotIrrigationStatus'
const START = 'irrigationIntegration.startPlotIrrigation'
const STOP = 'irrigationIntegration.stopPlotIrrigation'
const reads = () => callsOf(STATUS).length

beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  connectionStatus.value = 'connected'
  signedIn({ rights: ['MANAGE_FARM_IRRIGATION_TRIGGER'], entitlements: ['FARM_IRRIGATION_AUTOMATION'] })
  answer({ 'irrigationIntegration.checkPlotElectricityAvailability': true, [START]: { status: 'success' } })
})
afterEach(() => void vi.useRealTimers())

const page = defineComponent(() => () => {
  const systemDetails = { plotId: 'plot-1', system: { identifier: 'MOBITECH_SYSTEM' }, flow_meter: 1 }
  return h(IrrigationControl, { systemDetails }, () => h(IrrigationButton))
})

async function open(first: IrrigationStatusRecord | Error) {
  answer({ [STATUS]: first })
  const shown = await show(page)
  const press = async (name: string) => {
    const found = [...document.querySelectorAll('button')].filter((button) => button.textContent?.trim() === name)
    found.at(-1)!.click()
    await settled()
    // the sheet's code comes when it is first opened
    await vi.dynamicImportSettled()
    await settled()
  }
  return {
    press,
    text: () => shown.text(),
    irrigate: async () => {
      document.querySelector('.start-form')!.dispatchEvent(new Event('submit', { cancelable: true }))
      await settled()
    },
    typeIn: async (id: string, value: string) => {
      const field = document.querySelector<HTMLInputElement>(`#${id}`)!
      field.value = value
      field.dispatchEvent(new Event('input'))
      await settled()
    },
  }
}

test('the controller is asked until the water has stopped', async () => {
  const { text } = await open({ status: 'IRRIGATING', currentSessionData: { type: 'TIME', remainingTime: 3_570_000 } })
  expect(text()).toContain('Remaining: 1 hour 0 minutes')
  await vi.advanceTimersByTimeAsync(50_000)
  expect(reads()).toBe(3)
  answer({ [STATUS]: { status: 'STOPPED' } })
  await vi.advanceTimersByTimeAsync(100_000)
  expect([reads(), text()]).toEqual([4, expect.stringContaining('Start irrigation')])
})

test('while the controller is slow or silent, running water can be stopped', async () => {
  const { press, text } = await open({ status: 'IRRIGATING' })
  const slow = later<IrrigationStatusRecord>()
  answer({ [STATUS]: () => slow.promise, [STOP]: { status: 'success' } })
  await vi.advanceTimersByTimeAsync(90_000)
  expect([reads(), text()]).toEqual([2, expect.stringContaining('Stop irrigation')])

  await press('Stop irrigation')
  answer({ [STATUS]: { status: 'STOP_QUEUED' } })
  openQuestion.value!.answer('yes')
  await settled()
  // What was asked before the stop knows nothing of it.
  slow.give({ status: 'IRRIGATING' })
  await settled()
  expect([callsOf(STOP).length, text()]).toEqual([1, expect.stringContaining('is stopping')])
})

test('two taps start once, and what was typed is what is sent', async () => {
  const { press, irrigate, typeIn } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  await typeIn('mobitech-start-time-minutes', '0')
  await irrigate()
  expect(callsOf(START)).toEqual([])

  await typeIn('mobitech-start-time-hours', '2')
  const answered = later<{ status: string }>()
  answer({ [START]: () => answered.promise })
  await irrigate()
  await irrigate()
  expect(callsOf(START)).toEqual([
    ['plot-1', 'MOBITECH_SYSTEM', { type: 'TIME', hours: '2', minutes: '0', triggeredOn: expect.any(Date) }],
  ])
})

test.each([
  ['lost on the way', unanswered(), 'Stop irrigation', /Nobody knows yet/, 'Stop irrigation'],
  [
    'refused',
    { status: 'failure', reason: 'irrigation_runs_already_error' },
    'Start irrigation',
    /already/,
    'Start irrigation',
  ],
])('a start that was %s is not shown as running', async (_, outcome, offered, said, then) => {
  const { press, irrigate, text } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  const silence = later<IrrigationStatusRecord>()
  answer({
    [START]: () => {
      answer({ [STATUS]: () => silence.promise })
      if (outcome instanceof Error) throw outcome
      return outcome
    },
  })
  await irrigate()
  expect(toast.value?.message).toMatch(said)
  expect(text()).toContain(offered)
  silence.give({ status: 'STOPPED' })
  await settled()
  expect(text(), 'the status follows a start late').toContain(then)
  await vi.advanceTimersByTimeAsync(61_000)
  expect(text()).toContain('Start irrigation')
})

test('who comes back while a start does not show in the status yet can not start once more', async () => {
  const { press, irrigate } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  await irrigate()
  const again = await open({ status: 'STOPPED' })
  expect(again.text()).toContain('water may be running')
  await vi.advanceTimersByTimeAsync(61_000)
  expect(again.text()).toContain('Start irrigation')
})

test('nothing goes out over a dead line, and after the cut the controller tells how things stand', async () => {
  const { press, irrigate, text } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  answer({ [STATUS]: notSent() })
  await irrigate()
  expect([callsOf(START), toast.value?.message]).toEqual([[], expect.stringContaining('Nothing was sent')])

  // The line breaks right after its sign of life.
  answer({ [STATUS]: () => ((connectionStatus.value = 'offline'), { status: 'STOPPED' }) })
  await irrigate()
  expect(callsOf(START)).toEqual([])

  answer({ [STATUS]: { status: 'IRRIGATING' } })
  connectionStatus.value = 'offline'
  await settled()
  connectionStatus.value = 'connected'
  await settled()
  expect(text()).toContain('Stop irrigation')
})

test('a start whose sheet was closed before it went out opens no valve, and says nothing', async () => {
  const { press, irrigate } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  const sign = later<IrrigationStatusRecord>()
  answer({ [STATUS]: () => sign.promise })
  await irrigate()
  document.querySelector<HTMLButtonElement>('.bottom-sheet .close')!.click()
  toast.value = undefined
  sign.give({ status: 'STOPPED' })
  await settled()
  expect([callsOf(START), toast.value]).toEqual([[], undefined])
})

test('water that runs already is not started once more', async () => {
  const { press, irrigate, text } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  answer({ [STATUS]: { status: 'IRRIGATING' } })
  await irrigate()
  expect([callsOf(START), toast.value?.message]).toEqual([[], expect.stringContaining('already')])
  expect(text()).toContain('Stop irrigation')
})

test('an accepted start is starting until the status follows, or a minute has passed', async () => {
  const { press, irrigate, text } = await open({ status: 'STOPPED' })
  const start = async () => {
    await press('Start irrigation')
    await irrigate()
    expect(text()).toContain('is starting')
  }
  await start()
  await vi.advanceTimersByTimeAsync(61_000)
  expect(text()).toContain('Start irrigation')

  await start()
  answer({ [STATUS]: { status: 'IRRIGATING' } })
  await vi.advanceTimersByTimeAsync(6_000)
  expect([callsOf(START).length, text()]).toEqual([2, expect.stringContaining('Stop irrigation')])
})

test('a controller that does not answer can still be told to start, while the line lives', async () => {
  const { press, irrigate } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  answer({ [STATUS]: () => new Promise(() => {}), getHashOfLanguage: [] })
  await irrigate()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(callsOf(START)).toHaveLength(1)
})
