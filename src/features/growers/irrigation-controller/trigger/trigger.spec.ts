// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { connectionStatus } from '@/backend'
import { notSent, unanswered } from '@/errors'
import { openQuestion, toast } from '@/notices'
import { answer, callsOf, later, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import { IrrigationButton, IrrigationControl } from '..'
import type { IrrigationStatusRecord } from '../backend'

const STATUS = 'irrigationIntegration.getPlotIrrigationStatus'
const START = 'irrigationIntegration.startPlotIrrigation'
const STOP = 'irrigationIntegration.stopPlotIrrigation'
const reads = () => callsOf(STATUS).length

const signIn = (credits = 8) =>
  signedIn({
    rights: ['MANAGE_FARM_IRRIGATION_TRIGGER'],
    entitlements: ['FARM_IRRIGATION_AUTOMATION'],
    customer: { credits },
  })

// The fake clock has to be in place before a page is shown, as the controller reads the time and
// sets its timers while it is set up. Storage is emptied so that nothing kept by one test reaches
// the next.
beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  connectionStatus.value = 'connected'
  signIn()
  // Status and stop have no answer here: `open` gives the first status, and a test that stops the
  // water brings its own answer.
  answer({ 'irrigationIntegration.checkPlotElectricityAvailability': true, [START]: { status: 'success' } })
})
afterEach(() => void vi.useRealTimers())

/**
 * The record is built anew at each render, with the same plot and system in it.
 */
const page = defineComponent(() => () => {
  const systemDetails = { plotId: 'plot-1', system: { identifier: 'MOBITECH_SYSTEM' }, flow_meter: 1 }
  return h(IrrigationControl, { systemDetails }, () => h(IrrigationButton))
})

/**
 * The status answer must be set before the page is shown, because the controller asks its first
 * question during setup.
 */
async function open(first: IrrigationStatusRecord | Error) {
  answer({ [STATUS]: first })
  const shown = await show(page)
  const press = async (name: string) => {
    const found = [...document.querySelectorAll('button')].filter((button) => button.textContent?.trim() === name)
    // With several buttons of one name the last in the document is pressed. If there is none, this
    // throws and the test fails here.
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
      // The event goes straight to the form, with no button involved; it is cancelable so that a
      // handler can prevent the browser's own submit.
      document.querySelector('.start-form')!.dispatchEvent(new Event('submit', { cancelable: true }))
      await settled()
    },
    // Setting `value` from code fires no event, so the input event has to be sent by hand for the
    // form to notice.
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
  // 3,570,000 ms are 59.5 minutes, which round to 60 and so read as one hour and no minutes.
  expect(text()).toContain('Remaining: 1 hour 0 minutes')
  await vi.advanceTimersByTimeAsync(50_000)
  // One question at setup, then one at 25 s and one at 50 s.
  expect(reads()).toBe(3)
  answer({ [STATUS]: { status: 'STOPPED' } })
  await vi.advanceTimersByTimeAsync(100_000)
  // The fourth question, at 75 s, hears "stopped". That ends the interval, so the rest of the 100
  // s brings no fifth.
  expect([reads(), text()]).toEqual([4, expect.stringContaining('Start irrigation')])
})

test('who comes back to the app sees the water that another phone has started', async () => {
  const { text } = await open({ status: 'STOPPED' })
  answer({ [STATUS]: { status: 'IRRIGATING' } })
  // Stopped water is no longer asked about by timer, and no time passes here: the new status can
  // come only from the return to the page.
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(text()).toContain('Stop irrigation')
})

test('while the controller is slow or silent, running water can be stopped', async () => {
  const { press, text } = await open({ status: 'IRRIGATING' })
  const slow = later<IrrigationStatusRecord>()
  answer({ [STATUS]: () => slow.promise, [STOP]: { status: 'success' } })
  await vi.advanceTimersByTimeAsync(90_000)
  // The question asked at 25 s is still open, so the ticks at 50 s and 75 s ask nothing. The old
  // status stays on show, and with it the stop button.
  expect([reads(), text()]).toEqual([2, expect.stringContaining('Stop irrigation')])

  await press('Stop irrigation')
  // This has to be set before the "yes", as the controller is asked again right after the stop is
  // accepted.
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
  // Taken before the submit, to prove below that the alert afterwards is another element and not
  // this one kept in place.
  const warning = document.querySelector('.start-form [role="alert"]')
  await irrigate()
  expect(callsOf(START)).toEqual([])
  // Only what is new is read aloud.
  expect(warning!.isConnected).toBe(false)
  expect(document.querySelector('.start-form [role="alert"]')).not.toBeNull()

  await typeIn('mobitech-start-time-hours', '2')
  const answered = later<{ status: string }>()
  answer({ [START]: () => answered.promise })
  await irrigate()
  await irrigate()
  // The values go out as the typed strings, not as numbers. The time is added by `start` itself,
  // hence any date will do.
  expect(callsOf(START)).toEqual([
    ['plot-1', 'MOBITECH_SYSTEM', { type: 'TIME', hours: '2', minutes: '0', triggeredOn: expect.any(Date) }],
  ])
})

const MINUTE = 60_000
/**
 * Counts from the fake clock at the moment of the call, so it belongs inside a test and not in the
 * table of cases.
 */
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * MINUTE)
const LOST = () => {
  throw unanswered()
}

test.each([
  ['accepted', { status: 'success' }, 'The controller is starting'],
  ['lost on the way', LOST, 'water may be running'],
])('a start that was %s is open until the controller tells what came of it', async (_, outcome, shown) => {
  const { press, irrigate, text } = await open({ status: 'STOPPED', pastIrrigationData: { startTime: minutesAgo(60) } })
  const start = async () => {
    await press('Start irrigation')
    await irrigate()
    await vi.advanceTimersByTimeAsync(20_000)
    // After 20 s the start is still new (under 60 s). If it was accepted, "stopped" is shown as a
    // queued start; if its answer was lost, it is shown as unsure.
    expect(text()).toContain(shown)
  }
  answer({ [START]: outcome })
  await start()
  // A valve takes its time.
  await vi.advanceTimersByTimeAsync(MINUTE)
  const before = reads()
  await vi.advanceTimersByTimeAsync(100_000)
  // The start is now older than 60 s, so questions come every 25 s instead of every 5 s: four in
  // 100 s. "Stopped" does not settle it, since the last run began an hour ago, before the order,
  // and ten minutes have not passed.
  expect([reads() - before, text()]).toEqual([4, expect.stringContaining('Stop irrigation')])
  answer({ [STATUS]: { status: 'IRRIGATING', currentSessionData: { type: 'TIME', setTime: MINUTE } } })
  await vi.advanceTimersByTimeAsync(25_000)
  expect(text()).toContain('Set time:')
  answer({ [STATUS]: { status: 'STOPPED' } })
  await vi.advanceTimersByTimeAsync(25_000)
  expect(text()).toContain('Start irrigation')

  // It ran and ended between two questions.
  await start()
  // The order is 20 s old and this run began 1 s ago, so it began after the order. That settles
  // the start although "irrigating" was never heard.
  answer({ [STATUS]: { status: 'STOPPED', pastIrrigationData: { startTime: new Date(Date.now() - 1000) } } })
  await vi.advanceTimersByTimeAsync(25_000)
  expect(text()).toContain('Start irrigation')

  // It never came. While the controller is silent, nobody knows that.
  await start()
  // More than ten minutes go by, but time alone settles nothing: the start is judged only when an
  // answer with a status arrives. The first "stopped" after the silence then closes it.
  answer({ [STATUS]: unanswered() })
  await vi.advanceTimersByTimeAsync(11 * MINUTE)
  expect(text()).toContain('Stop irrigation')
  answer({ [STATUS]: { status: 'STOPPED' } })
  await vi.advanceTimersByTimeAsync(25_000)
  expect(text()).toContain('Start irrigation')
  // One call for each `start()` above: an order whose answer was lost is not sent again by itself.
  expect(callsOf(START)).toHaveLength(3)
})

test('a queued start is called so, and stays open while the controller says "stopped" until the valve opens', async () => {
  const { press, irrigate, text } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  await irrigate()
  const after = async (status: IrrigationStatusRecord['status'], time = 2 * MINUTE) => {
    answer({ [STATUS]: { status } })
    await vi.advanceTimersByTimeAsync(time)
    return text()
  }
  // The valve may have opened while the controller is silent.
  expect(await after(undefined, MINUTE / 6)).toMatch(/water may be running.*Stop irrigation/)
  expect(await after('START_QUEUED')).toContain('The controller is starting')
  expect(await after(undefined)).toMatch(/water may be running.*Stop irrigation/)
  // About six minutes have passed since the order, less than the ten a valve may take. Without a
  // past run there is no start time to compare, so the age of the order alone decides.
  expect(await after('STOPPED')).toMatch(/water may be running.*Stop irrigation/)
  await after('IRRIGATING')
  await after('STOP_QUEUED')
  // "Irrigating" has settled the start by now. What makes this unsure is the queued stop that was
  // heard last, together with the silence.
  expect(await after(undefined)).toMatch(/water may be running.*Stop irrigation/)
  expect(await after('STOPPED')).toContain('Start irrigation')
})

test('a refused start may mean that water runs, or is about to', async () => {
  const { press, irrigate, text } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  const silence = later<IrrigationStatusRecord>()
  // The status is held back from inside the start call, not earlier: `start` first asks for the
  // status itself and needs that answer to go on.
  answer({
    [START]: () => {
      answer({ [STATUS]: () => silence.promise })
      return { status: 'failure', reason: 'irrigation_runs_already_error' }
    },
  })
  await irrigate()
  expect(toast.value?.message).toMatch(/already/)
  // The refusal closes the noted start, yet the order counts as open until the controller answers,
  // so the water can be stopped meanwhile.
  expect(text()).toContain('Stop irrigation')
  silence.give({ status: 'STOPPED' })
  await settled()
  expect(text()).toContain('Start irrigation')

  answer({ [STATUS]: { status: 'IRRIGATING' } })
  // "Stopped" would normally end the questions. For ten minutes after a refusal they go on, which
  // is how this water is found.
  await vi.advanceTimersByTimeAsync(25_000)
  expect(text()).toContain('Stop irrigation')
})

test('who comes back while a start is open can not start once more, and sees the water when it comes', async () => {
  const { press, irrigate } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  await irrigate()
  const again = await open({ status: 'STOPPED' })
  // The second page finds the start in the device's storage, but not that it was accepted. So it
  // says "may be running" where the first page says "is starting".
  expect(again.text()).toContain('water may be running')

  // A stop may reach the controller before the valve has opened.
  answer({ [STOP]: { status: 'success' } })
  await again.press('Stop irrigation')
  openQuestion.value!.answer('yes')
  await settled()
  // The answer after the stop is "stopped" again, which closes the stop order but not the
  // younger-than-ten-minutes start.
  expect([callsOf(STOP).length, again.text()]).toEqual([1, expect.stringContaining('water may be running')])
  await vi.advanceTimersByTimeAsync(2 * MINUTE)
  answer({ [STATUS]: { status: 'IRRIGATING', currentSessionData: { type: 'TIME', remainingTime: MINUTE } } })
  await vi.advanceTimersByTimeAsync(25_000)
  expect(again.text()).toContain('Remaining:')
})

test('a status that says nothing changes nothing that is known', async () => {
  const { text } = await open({ status: 'IRRIGATING' })
  answer({ [STATUS]: {} })
  // An empty answer leaves the last status in place, marks it as old and keeps the 25 s questions
  // going, even on a page that has never heard a status.
  await vi.advanceTimersByTimeAsync(25_000)
  expect(text()).toMatch(/may be old.*Stop irrigation/)
  const blank = await open({})
  expect(blank.text()).toContain('nobody knows whether water runs')
  answer({ [STATUS]: { status: 'IRRIGATING' } })
  await vi.advanceTimersByTimeAsync(25_000)
  expect(blank.text()).toContain('Stop irrigation')
})

test('the form stays open, and running water can be stopped, while credits are spent', async () => {
  const spend = async () => {
    signIn(7)
    await settled()
  }
  const { press, text } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  await spend()
  // A sheet hidden by style would have `none` here, and a form that is gone gives `undefined`;
  // both fail.
  expect(document.querySelector('.start-form')?.closest<HTMLElement>('.bottom-sheet')?.style.display).toBe('')

  answer({ [STATUS]: { status: 'IRRIGATING' } })
  // Water that has stopped is not asked about by timer, so a cut and a return bring the next
  // question. Each step must settle, or the watcher would see no change of the line.
  connectionStatus.value = 'offline'
  await settled()
  connectionStatus.value = 'connected'
  await settled()
  // From here on no status arrives. A controller made anew by the change of credits would know
  // nothing and offer no stop button.
  answer({ [STATUS]: () => new Promise(() => {}) })
  await spend()
  expect(text()).toContain('Stop irrigation')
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
  // Cleared after the closing, so that a message found at the end must come from the start that
  // was given up.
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
  // The sheet was opened on an old "stopped". The question asked before each order brings the
  // newer status, and that is the obstacle.
  expect([callsOf(START), toast.value?.message]).toEqual([[], expect.stringContaining('already')])
  expect(text()).toContain('Stop irrigation')
})

test('a controller that does not answer can still be told to start, while the line lives', async () => {
  const { press, irrigate } = await open({ status: 'STOPPED' })
  await press('Start irrigation')
  // The second call stands for the server's own sign of life; any answer will do, even an empty
  // list. It is made once the controller has been silent for 8 s, hence the 10 s below.
  answer({ [STATUS]: () => new Promise(() => {}), getHashOfLanguage: [] })
  await irrigate()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(callsOf(START)).toHaveLength(1)
})
