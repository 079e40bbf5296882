/*
 * Holds the choices and answers behind the market prices. Three loads form a chain: the crops give
 * a pair of crop and variety, the pair fetches markets, and the market fetches prices, which are
 * split by month. Where nothing is chosen yet the first entry counts, so prices come without a
 * click.
 */
import { computed, ref, shallowRef } from 'vue'
import { call } from '@/backend'
import { useLoad } from '@/ui/useLoad'
import type { CommodityRecord, MarketRecord } from './backend'
import { grouped, pricesByMonth, type Commodity } from './prices'

/** From a crop and its variety to a market, and from there to the prices: each choice clears what hangs on it. */
export function useMarketPrices() {
  const commodities = useLoad(async () => grouped((await call('getCommoditiesForecast')) ?? []))

  const chosenCommodity = shallowRef<Commodity>()
  const commodity = computed(() => chosenCommodity.value ?? commodities.data.value?.[0])
  /** Position: a variety may stand twice in the list. */
  const varietyAt = ref(0)
  const pair = computed<CommodityRecord | undefined>(
    () => commodity.value && { commodity: commodity.value.name, variety: commodity.value.varieties[varietyAt.value]! },
  )

  const markets = useLoad(async () => (pair.value && (await call('getMarkets/v2', pair.value))) || [], [pair])
  const chosenMarket = shallowRef<MarketRecord>()
  const market = computed(() => chosenMarket.value ?? markets.data.value?.[0])

  // Only the market is listed as a source. A new pair fetches its markets first, and the first
  // record of that answer then sets off this load. Listing the pair too would ask for prices at a
  // market of the previous crop.
  const prices = useLoad(async () => {
    const [at, of] = [market.value, pair.value]
    const answer = at && of && (await call('getDataForCommodityFormSelectedMarket/v2', { market: at, commodity: of }))
    return { months: pricesByMonth(answer ?? {}), trend: answer?.increaseDecreseFlag }
  }, [market])

  // A Map keeps the order of insertion, so the first label is the current month.
  const months = computed(() => [...(prices.data.value?.months.keys() ?? [])])
  const chosenMonth = ref<string>()
  const month = computed(() => chosenMonth.value ?? months.value[0])

  function chooseMarket(record: MarketRecord | undefined) {
    chosenMarket.value = record
    chosenMonth.value = undefined
  }

  function chooseVariety(at: number) {
    varietyAt.value = at
    chooseMarket(undefined)
  }

  // Starts again at variety 0, because the old position may lie beyond the end of this crop's
  // list.
  function chooseCommodity(record: Commodity) {
    chosenCommodity.value = record
    chooseVariety(0)
  }

  return {
    commodities,
    commodity,
    varietyAt,
    pair,
    markets,
    market,
    months,
    month,
    /** Of whatever the prices still wait for. */
    state: computed(() => (markets.data.value ? prices.state : markets.state)),
    rows: computed(() => prices.data.value?.months.get(month.value ?? '') ?? []),
    trend: computed(() => prices.data.value?.trend),
    chooseCommodity,
    chooseVariety,
    chooseMarket,
    // Loads nothing: rows picks from the months that are already there.
    chooseMonth: (label: string) => (chosenMonth.value = label),
  }
}
