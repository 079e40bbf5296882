// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { answer, callsOf, later, settled, signedIn } from '@/testing'
import { openPage } from '@/testing/page'
import type { MarketPrices } from './backend'

/**
 * One day's record. Only the modal price varies, so it tells on the page whose prices are shown.
 */
const prices = (modal_price: number): MarketPrices => ({
  data: [{ createdOn: new Date(), min_price: 1, max_price: 2, modal_price }],
  increaseDecreseFlag: 'INCREASE',
})

it('shows only prices of the crop that is chosen, whatever arrives late or not at all', async () => {
  // Tomato comes first in the list, so the page opens with it. Its prices stay pending until they
  // are given below, after Onion has been chosen.
  const tomato = later<MarketPrices>()
  signedIn()
  answer({
    getCommoditiesForecast: ['Tomato', 'Onion', 'Tea'].map((commodity) => ({ commodity, variety: 'Red' })),
    'getMarkets/v2': [{ district: 'Nashik', market: 'Yeola', code: 7 } as never],
    'getDataForCommodityFormSelectedMarket/v2': ({ commodity: { commodity } }) =>
      commodity === 'Tomato' ? tomato.promise : commodity === 'Onion' ? prices(222) : Promise.reject(new Error()),
  })
  const app = await openPage('/mandi-insights')
  const choose = async (at: number) => {
    await app.findAll('.crop-row button')[at]!.trigger('click')
    await settled()
  }
  await choose(1)
  expect(app.get('.price-table').text()).toContain('222')
  // Onion is on show by now, so the late 111 must be dropped and not replace 222.
  tomato.give(prices(111))
  await settled()
  expect(app.get('.price-table').text()).not.toContain('111')
  // The market goes back with its code 7, a field that MarketRecord does not declare.
  expect(callsOf('getDataForCommodityFormSelectedMarket/v2').at(-1)).toEqual([
    { market: { district: 'Nashik', market: 'Yeola', code: 7 }, commodity: { commodity: 'Onion', variety: 'Red' } },
  ])

  // The prices of Tea are refused. The table has to go as well, or Onion's 222 would stand under
  // Tea.
  await choose(2)
  expect(app.find('.price-table').exists()).toBe(false)
  expect(app.get('.prices').text()).toContain('Try again')
})
