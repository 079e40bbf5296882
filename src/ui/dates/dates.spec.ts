// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { readDateTime, ringNumber, withHalf, withHour12, writeDateTime } from './timeOfDay'
import DateSelector from './DateSelector.vue'
import DateTimePicker from './DateTimePicker.vue'
import { addMonths, weeksOf } from './days'
import SingleDateSelector from './SingleDateSelector.vue'

// Months count from 0, so this is 20 March 2024, half past three in the afternoon. Only `Date` is
// faked; real timers go on running.
beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 20, 15, 30), toFake: ['Date'] }))
afterEach(() => {
  vi.useRealTimers()
  document.body.innerHTML = ''
})

const show = <C>(component: C, props = {}) => mount(component as never, { props, attachTo: document.body } as never)
const text = (id: string) => document.querySelector<HTMLInputElement>(`#${id}`)!.value
const days = () => [...document.querySelectorAll<HTMLButtonElement>('td button')]

/**
 * Opens the calendar by the id of its field and taps the day in whichever month it shows.
 */
async function pick(id: string, day: number) {
  document.querySelector<HTMLElement>(`#${id}`)!.click()
  await nextTick()
  days()
    .find((button) => button.textContent?.trim() === String(day))!
    .click()
  await nextTick()
}

test('months keep their days: lengths, first weekday, the last day of a shorter month', () => {
  const february = weeksOf(new Date(2024, 1, 10))
  // Weeks start on Sunday and empty places are falsy. 1 February 2024 was a Thursday, hence
  // position 4.
  expect(february[0]!.findIndex(Boolean)).toBe(4)
  expect(february.flat().filter(Boolean)).toHaveLength(29)
  // February 2024 has no 31st. Plain date arithmetic would run over into March, so the day is cut
  // back to the 29th.
  expect(addMonths(new Date(2024, 2, 31), -1)).toEqual(new Date(2024, 1, 29))
})

test('a range runs from the start of its first day to the end of its last; a new start empties the end', async () => {
  const selector = show(DateSelector)
  await pick('start-date', 10)
  expect([text('start-date'), text('end-date')]).toEqual(['10/03/2024', ''])
  // Half a range is not reported; `change-date` waits for the end.
  expect(selector.emitted('change-date')).toBeUndefined()

  document.querySelector<HTMLElement>('#end-date')!.click()
  await nextTick()
  // The end may lie between the chosen start and today: the 10th to the 20th are 11 days.
  expect(days().filter(({ disabled }) => !disabled)).toHaveLength(11)
  document.querySelector<HTMLElement>('.mask')!.click()
  await nextTick()

  await pick('end-date', 12)
  expect(selector.emitted('change-start-date')).toEqual([[new Date(2024, 2, 10)]])
  // The end is the last millisecond of its day, so that the whole of the 12th belongs to the
  // range.
  const range = { startDate: new Date(2024, 2, 10), endDate: new Date(2024, 2, 12, 23, 59, 59, 999) }
  expect(selector.emitted('change-date')).toEqual([[range]])
})

test('emptying a range says so, at the start and at each change of the toggle', async () => {
  const selector = show(DateSelector, { showWithEmptyInputs: true, resetDatesToggle: true })
  // The change counts, not the value: turning the toggle to false empties the range again, as the
  // second report shows.
  await selector.setProps({ resetDatesToggle: false } as never)
  const none = { startDate: null, endDate: null }
  expect(selector.emitted('change-date')).toEqual([[none], [none]])
})

// The last item counts the days that can be tapped. With start and end both standing for now, that
// is today alone. Without an end, the 20th to the 31st make 12; without a start, the 1st to the
// 20th make 20.
test.each([
  [{}, '20/03/2024', 1],
  [{ selectedDate: null, endDate: null }, '', 12],
  [{ modelValue: null }, '', 1],
  [{ modelValue: new Date(2024, 2, 5), startDate: null }, '05/03/2024', 20],
])('one day: nothing given stands for now, null for none (%o)', async (props, shown, offered) => {
  show(SingleDateSelector, props)
  expect(text('single-date-selector')).toBe(shown)
  document.querySelector<HTMLElement>('#single-date-selector')!.click()
  await nextTick()
  expect(days().filter(({ disabled }) => !disabled)).toHaveLength(offered)
})

test('the half of the day survives reading, turning the clock and writing', () => {
  // Both one space and two are read before the time, but two are written.
  for (const stored of ['05/02/2024  03:00 PM', '05/02/2024 03:00 PM']) {
    const { day, time } = readDateTime(stored)!
    expect(writeDateTime(day, time)).toBe('05/02/2024  03:00 PM')
    // 12 stands for the start of its half: noon with PM, midnight with AM.
    expect(writeDateTime(day, withHour12(time, 12))).toBe('05/02/2024  12:00 PM')
    expect(writeDateTime(day, withHalf(withHour12(time, 12), 'AM'))).toBe('05/02/2024  12:00 AM')
  }
  // The offsets run from the middle of the clock, with y downwards: straight up is 0, and straight
  // right on a ring of 12 is 3. Slightly left of the top rounds to 60, which has to wrap round to
  // 0.
  expect([ringNumber(0, -5, 12), ringNumber(5, 0, 12), ringNumber(-1, -99, 60)]).toEqual([0, 3, 0])
})

test('no range ends before it starts, whichever limits the page gives', async () => {
  const none = { min: null, max: null }
  const selector = show(DateSelector, { rangeLimit: { startDate: none, endDate: none } })
  await pick('start-date', 10)
  // New limits with the same content arrive after the start is chosen. They must not push aside
  // the rule that the end lies on or after the 10th.
  await selector.setProps({ rangeLimit: { startDate: none, endDate: none } } as never)
  document.querySelector<HTMLElement>('#end-date')!.click()
  await nextTick()
  expect(
    days()
      .find(({ disabled }) => !disabled)
      ?.textContent?.trim(),
  ).toBe('10')
})

// Runs once without a model and once with one that is bound but empty; in both the stored text has
// to count.
test.each([{}, { modelValue: null, 'onUpdate:modelValue': () => {} }])(
  'a stored time that is confirmed unchanged is sent unchanged',
  async (binding) => {
    const stored = '21/03/2024  03:00 PM'
    const picker = show(DateTimePicker, { selectedDateTimeValue: stored, showPicker: true, ...binding })
    await nextTick()
    const tap = async (label: string) => {
      ;[...document.querySelectorAll('button')].find((button) => button.textContent?.trim() === label)!.click()
      await nextTick()
    }
    await tap('Select time')
    await tap('Done')
    // Compared as text, both spaces included, so reading and writing again may not change a
    // character.
    expect(picker.emitted('selectedDateTime')).toEqual([[stored]])
    expect(document.querySelector('[role=dialog]')).toBeNull()
  },
)
