/*
 * Checks from which edges of a phone's window the card is placed.
 */
import { expect, test } from 'vitest'
import { placeBeside } from './placement'

const card = { width: 230, height: 200 }
const phone = { width: 390, height: 844 }

// The panel's card would end at 740 + 200 + 16 = 956, beyond 844 - 60, so it goes above: 844 - 600
// + 16 = 260.
test.each([
  ['a card header', { left: 28, top: 240, right: 360, bottom: 290 }, { left: '28px', top: '306px' }],
  ['a button at the right edge', { left: 330, top: 70, right: 378, bottom: 118 }, { right: '12px', top: '134px' }],
  ['a panel near the end', { left: 28, top: 600, right: 360, bottom: 740 }, { left: '28px', bottom: '260px' }],
])('beside %s', (_, box, place) => {
  expect(placeBeside(box, card, phone)).toEqual(place)
})
