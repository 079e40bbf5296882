/*
 * Checks that `readCsv` keeps blanks and a last empty row, and rejects an unclosed quote.
 */
import { expect, test } from 'vitest'
import { readCsv } from './readCsv'

test('a list of one column is a sound file, an open quote is not', async () => {
  expect(await readCsv(new File(['CUSTOMER_ID\r\n a1 \r\n'], 'ids.csv'))).toEqual([['CUSTOMER_ID'], [' a1 '], ['']])
  await expect(readCsv(new File(['"a,b\nc,d'], 'ids.csv'))).rejects.toThrow()
})
