// @vitest-environment node
import { beforeEach, expect, test, vi } from 'vitest'
import { createFirstQuestions } from './firstQuestions'

beforeEach(() => localStorage.setItem('loginToken', 'token-of-asha'))

/** A start of the app. Answers are numbered, over all starts. */
let answers = 0
/**
 * Each call stands for a new page load: fresh questions over the same localStorage, repeated
 * before anything is asked.
 */
function start() {
  const ask = vi.fn(async (method: string, _params: unknown[]) => `${method} ${++answers}`)
  const questions = createFirstQuestions(ask)
  questions.repeat()
  return { ...questions, sent: () => ask.mock.calls.map(([method]) => method) }
}

test('the questions of the last start go out ahead, and each answer counts once and for one user', async () => {
  const first = start()
  await first.ask('getAllFarm', [])
  await first.ask('getZone', [null, 'x'])
  await first.ask('isSurveyDue', [new Date()])
  await first.ask('savePlot', [])
  first.keep()
  await first.ask('getLater', [])

  const second = start()
  // getLater came after keep, isSurveyDue holds a date and savePlot doesn't count as a question,
  // so none of them is repeated.
  expect(second.sent()).toEqual(['getAllFarm', 'getZone'])
  // The first start used up 1 to 5 and the repeats 6 and 7, so 7 is the early answer and 8 would
  // be a new call.
  expect(await second.ask('getZone', [null, 'x'])).toBe('getZone 7')
  expect(await second.ask('getZone', [null, 'y'])).toBe('getZone 8')
  expect(await second.ask('getZone', [null, 'x']), 'asked anew').toBe('getZone 9')
  localStorage.setItem('loginToken', 'token-of-ravi')
  expect(await second.ask('getAllFarm', [])).toBe('getAllFarm 10')
  second.keep()
  // The second user's keep has overwritten the stored list, so the first user finds nothing to
  // repeat.
  localStorage.setItem('loginToken', 'token-of-asha')
  expect(start().sent()).toEqual([])
})

test('once the first screen is complete, everything is asked anew', async () => {
  const first = start()
  await first.ask('getAllFarm', [])
  first.keep()
  const second = start()
  second.keep()
  await second.ask('getAllFarm', [])
  expect(second.sent()).toEqual(['getAllFarm', 'getAllFarm'])
})
