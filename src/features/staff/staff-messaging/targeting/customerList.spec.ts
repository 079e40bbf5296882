/*
 * Runs short CSV texts through `readCsv` and `readCustomers` together. `read` turns a fault into
 * its text, so an array means that the list was accepted, and a string that it was refused. Row
 * numbers in the expected texts count the heading as row 1.
 */
import { expect, test } from 'vitest'
import { readCsv } from '@/ui/uploads/readCsv'
import { faultText, readCustomers } from './customerList'

/**
 * Stands in for the customers that exist; 'q' and 'r' are left out on purpose.
 */
const known = ['a', 'b', 'A', 'x,y', 'd']
const read = async (text: string, headingAlone: 'MISSING_ROWS' | 'NO_CUSTOMER_IDS' = 'MISSING_ROWS') => {
  // Answers in the order of `known`, so the result ['b', 'a'] shows that the order comes from the
  // file.
  const existing = async (ids: string[]) => known.filter((id) => ids.includes(id))
  const found = await readCustomers(await readCsv(new File([text], 'list.csv')), { headingAlone, existing })
  return Array.isArray(found) ? found : faultText(found)
}

// In the case of ids met again, 'a' stands in rows 2, 4 and 7 and 'b' in 3 and 6, once blanks are
// trimmed; each first row is named once, hence 2,3.
test.each([
  ['ids of the middle column, in the order of the file', 'NAME,CUSTOMER_ID,PHONE\nB, b ,1\nA,a,2', ['b', 'a']],
  ['another case is another customer, a quoted comma no column', 'CUSTOMER_ID,N\na,1\nA,1\n"x,y",1', ['a', 'A', 'x,y']],
  ['nothing', '', 'EMPTY FILE CANNOT BE UPLOADED.KINDLY UPLOAD THE CORRECT FILE.'],
  ['another heading', 'customer_id\na', /^COLUMN_NAME HAS BEEN CHANGED/],
  ['a heading with a blank', ' CUSTOMER_ID\na', /^COLUMN_NAME HAS BEEN CHANGED/],
  ['the heading alone', 'CUSTOMER_ID', /IN ROWS 2 /],
  ['a line break at the end', 'CUSTOMER_ID\r\na\r\nb\r\n', ['a', 'b']],
  ['two of them', 'CUSTOMER_ID\na\nb\nd\n\n', /^MISSING VALUES FOUND IN ROWS 5 /],
  ['short and empty rows', 'NAME,CUSTOMER_ID\nA,a\nB\nC, ', /^MISSING VALUES FOUND IN ROWS 3,4 /],
  [
    'ids met again, by their first rows',
    'CUSTOMER_ID\na\nb\n a\nd\nb \na',
    /^DUPLICATE CUSTOMER IDs FOUND IN ROWS 2,3 /,
  ],
  ['unknown ids', 'CUSTOMER_ID\na\nq\nb\nr', /^CUSTOMER_ID UPLOADED IN ROWS 3,5 {2}IS NOT VALID/],
])('a customer list with %s', async (_, text, expected) => {
  const found = await read(text)
  if (expected instanceof RegExp) expect(found).toMatch(expected)
  else expect(found).toEqual(expected)
})

test('announcements have words of their own for a heading alone', async () => {
  expect(await read('CUSTOMER_ID', 'NO_CUSTOMER_IDS')).toBe('No Customer IDs present in CSV file')
})
