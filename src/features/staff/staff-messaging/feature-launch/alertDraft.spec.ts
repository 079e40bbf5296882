/*
 * Checks what survives the way from a stored alert through `draftOf` and back through
 * `promptDataOf`, and how pictures are reordered.
 */
import { expect, test } from 'vitest'
import { draftOf, move, promptDataOf } from './alertDraft'

const chosen = { crops: ['GRAPE'], customerTypes: ['PAID'], customerCsvData: { customerList: ['one'] } as never }

test.each([
  [{ cropMode: 'ALL_CROPS' }, []],
  [{ cropMode: 'SPECIFIC_CROPS', customerMode: 'CUSTOMER_TYPE' }, ['crops', 'customerTypes']],
  [{ cropMode: 'ALL_CROPS', customerMode: 'CUSTOMER_CSV' }, ['customerCsvData']],
] as const)('of what was chosen, %o sends %o', (modes, sent) => {
  // The record has other keys too, such as `cropMode`, so only those named in `chosen` are
  // compared.
  const data = promptDataOf(draftOf({ ...chosen, ...modes }))
  expect(Object.keys(data).filter((name) => name in chosen)).toEqual(sent)
})

test('a link is kept while its picture leads nowhere; marks of the form are not sent', () => {
  const draft = draftOf({ images: [{ image: '/a.png' }, { image: '/b.png', isClickable: true, link: '/dashboard' }] })
  draft.images[1]!.isClickable = false
  // `isNewImage` belongs to the form alone and must be missing from the record below.
  draft.images[0]!.isNewImage = false
  expect(promptDataOf(draft).images).toEqual([
    { image: '/a.png' },
    { image: '/b.png', isClickable: false, link: '/dashboard' },
  ])
})

test('pictures change places with their neighbours', () => {
  // Taking 'a' out and putting it in at 1 gives b, a, c; 'c' moved up from 2 also lands at 1.
  expect([move(['a', 'b', 'c'], 0, true), move(['a', 'b', 'c'], 2, false)]).toEqual([
    ['b', 'a', 'c'],
    ['a', 'c', 'b'],
  ])
})
