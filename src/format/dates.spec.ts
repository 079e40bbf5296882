/*
 * Pins the written forms of dates and the strict reading of them. Dates are built from local parts
 * and written in local time, so the results hold in any time zone.
 */
import { expect, test } from 'vitest'
import { convertDate, convertDateLL, convertTime, convertTimeHHMM, formatDate, formatDateNew, parseDate } from './dates'

test('dates are written in English words and device time', () => {
  // Months count from 0, so this is 2 March.
  const afternoon = new Date(2024, 2, 2, 15, 7)
  expect(
    [convertDate, formatDateNew, convertDateLL, formatDate, convertTimeHHMM].map((write) => write(afternoon)),
  ).toEqual(['Mar 2nd 2024, 03:07 PM', 'Mar 2nd 2024', '02 Mar 2024', '02/03/2024', '03:07 pm'])
})

test('what is no date gives nothing', () => {
  for (const value of [undefined, null, '', 'soon', new Date(NaN)]) expect(convertDate(value)).toBeUndefined()
  // Without strict parsing, 31 February could roll over into March.
  expect(parseDate('31/02/2024', 'DD/MM/YYYY')).toBeUndefined()
  expect(parseDate('29/02/2024', 'DD/MM/YYYY')).toEqual(new Date(2024, 1, 29))
})

// Minutes are dropped, so 00:30 gives 12:00 AM; a text without an hour after the space gives
// nothing.
test.each([
  ['2021-05-02 14:00', '2:00 PM'],
  ['2021-05-02 00:30', '12:00 AM'],
  ['2021-05-02 9:00', '9:00 AM'],
  ['2021-05-02', undefined],
  ['', undefined],
])('the hour of %j is %s', (text, hour) => expect(convertTime(text)).toBe(hour))
