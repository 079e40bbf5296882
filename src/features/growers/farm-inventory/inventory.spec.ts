// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { openPage } from '@/testing/page'

// A missing type and the literal text "undefined" must both end up as VOLUME, which is how the
// stock list has neem; a valid type in the address leads to the same result.
it.each(['', '?type=undefined', '?type=VOLUME'])(
  'shows an item by what it is measured in, opened with "%s"',
  async (query) => {
    signedIn({ rights: ['EDIT_FARM_INVENTORY'] })
    answer({
      getInventoryStock: [
        { combinedGroup: { itemId: 'urea', type: 'WEIGHT' } },
        { combinedGroup: { itemId: 'neem', type: 'VOLUME' } },
      ],
      getItemDetails: { _id: 'neem', name: 'Neem oil', type: 'SPRAYS' },
      getStockDetails: [],
      getTransactionDetails: [],
    })
    const page = await openPage(`/kirvo-inventory/stock-details/neem${query}`)
    expect(page.get('a.edit').attributes('href')).toBe('/kirvo-inventory/edit/neem?type=VOLUME')
    // Comparing the whole list of calls also proves that each went out just once, with no earlier
    // request under a wrong type.
    expect([callsOf('getStockDetails'), callsOf('getTransactionDetails')]).toEqual([[['neem', 'VOLUME']], [['neem', 'VOLUME']]]) // prettier-ignore
  },
)

it('keeps a lot in its unit when the farm has gone over to others', async () => {
  signedIn({ rights: ['EDIT_FARM_INVENTORY'] })
  // The lot is held in both units, 5 and 312.5, so the number that is sent tells which of them the
  // form used.
  const lot = { _id: 'lot', quantity: { KILO_GRAM: 5, LBS: 312.5 }, selectedUnit: 'KILO_GRAM' as const, totalCost: 90 }
  answer({
    getInventoryItemForEdit: {
      _id: 'urea',
      name: 'Urea',
      type: 'FERTILIZERS',
      stocks: [{ ...lot, measurement: { standard: 'USU', type: 'WEIGHT' } }],
    },
    updateInventory: undefined,
  })
  const page = await openPage('/kirvo-inventory/edit/urea?type=WEIGHT')
  expect(page.get<HTMLSelectElement>('#unit-lot').element.value).toBe('KILO_GRAM')
  await page.get('form').trigger('submit')
  await settled()
  // Submitted unchanged, the form has to send the 5 of the lot's own unit, although its
  // measurement names the other standard.
  expect(callsOf('updateInventory')).toMatchObject([[{ stocks: [{ quantity: 5, selectedUnit: 'KILO_GRAM' }] }]])
})
