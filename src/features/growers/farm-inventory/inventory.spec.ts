// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { answer, callsOf, signedIn } from '@/testing'
import { openPage } from '@/testing/page'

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
    expect([callsOf('getStockDetails'), callsOf('getTransactionDetails')]).toEqual([[['neem', 'VOLUME']], [['neem', 'VOLUME']]]) // prettier-ignore
  },
)
