import { expect, it } from 'vitest'
import { LineError, RemoteError } from '@/errors'
import { errorText, failureText } from '.'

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
