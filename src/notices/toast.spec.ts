/*
 * Checks which words a failure puts before the user, and that the toast of a failed load waits
 * until a success has gone. Keys are looked up, while plain sentences come back unchanged.
 */
import { expect, it, vi } from 'vitest'
import { LineError, RemoteError } from '@/errors'
import { createToast, errorText, failureText, showLoadError, toast } from '.'

const GENERAL = 'Something went wrong. Please try again.'

it.each([
  ['the reason of the backend', new RemoteError(403, 'This plot is shared with you.'), 'This plot is shared with you.'],
  ['the text of a reason', new RemoteError(404, 'plot_not_accessible_error'), 'This plot is not open to you.'],
  ['words', 'Busy until noon', 'Busy until noon'],
  ['no code without a reason', new RemoteError(500), GENERAL],
  ['no fault of a script', new TypeError('e is not iterable'), GENERAL],
  ['no browser', new DOMException('The operation was aborted.', 'AbortError'), GENERAL],
  ['nothing that is no text', { reason: { code: 5 } }, GENERAL],
])('quotes %s', (_, error, text) => {
  expect(errorText(error)).toBe(text)
})

it('blames the line for nothing but the line’s own errors', () => {
  // The first error has a reason of its own, yet gets the fixed text for the line; the other two
  // fall through to errorText.
  const errors = [
    new LineError('no-answer', 'no_answer_error'),
    new RemoteError(503, 'Busy until noon'),
    new TypeError(),
  ]
  expect(errors.map((error) => failureText(error).text)).toEqual([
    'Your connection may be weak. Nothing is lost.',
    'Busy until noon',
    GENERAL,
  ])
})

it('lets a success be read before it tells of a failed load', async () => {
  vi.useFakeTimers()
  createToast('success', 'Sent', 'success')
  void showLoadError('Busy until noon', () => true)
  void showLoadError('Of a page that has closed', () => false)
  // The success stays visible for 3000 ms: at 2000 it still stands, at 3500 the load error has
  // followed. If the second call ignored isWanted, its text would have replaced the first.
  await vi.advanceTimersByTimeAsync(2_000)
  expect(toast.value?.message).toBe('Sent')
  await vi.advanceTimersByTimeAsync(1_500)
  expect(toast.value?.message).toBe('Busy until noon')
  vi.useRealTimers()
})
