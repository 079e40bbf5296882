/*
 * Answers calls for crops, markets and prices from the world's tables. Calls about one crop first
 * go through `known`, which demands a signed-in caller and refuses a pair of commodity and variety
 * that the table lacks.
 */
import type { CommodityRecord, MarketPriceMethods } from '../../../src/features/growers/market-prices/backend'
import type { Caller } from '../../protocol/caller'
import { commodities, markets, pricesAt } from '../../world'
import type { Handlers } from '../handlers'

/** Nobody trades these yet. */
const UNTRADED = 'Cherry'

function known(caller: Caller, { commodity, variety }: CommodityRecord): CommodityRecord {
  caller.signedIn()
  // The own-property check has to come first: a name such as `toString` would otherwise find an
  // inherited value that has no varieties.
  const isKnown = Object.hasOwn(commodities, commodity) && commodities[commodity]!.varieties.includes(variety)
  return isKnown ? { commodity, variety } : caller.fail(404, 'Unknown crop')
}

export const marketPrices: Handlers<MarketPriceMethods> = {
  getCommoditiesForecast() {
    this.signedIn()
    return Object.entries(commodities).flatMap(([commodity, { varieties }]) =>
      varieties.map((variety) => ({ commodity, variety })),
    )
  },

  'getMarkets/v2'(of) {
    return known(this, of).variety === UNTRADED ? [] : markets
  },

  'getDataForCommodityFormSelectedMarket/v2'({ market: asked, commodity: of }) {
    const { commodity, variety } = known(this, of)
    // A missing market matches nothing and so ends in the 404.
    const found = markets.find(({ district, market }) => district === asked?.district && market === asked.market)
    return found ? pricesAt(commodity, variety, found.market) : this.fail(404, 'Unknown market')
  },
}
