export interface CommodityRecord {
  commodity: string
  variety: string
}

/** Goes back to the backend as it came, with whatever else it holds. */
export interface MarketRecord {
  district: string
  market: string
}

/** Rupees for a quintal on one day. */
export interface MarketPriceRecord {
  createdOn: Date
  min_price: number | string
  max_price: number | string
  modal_price: number | string
}

export interface MarketPrices {
  data?: MarketPriceRecord[]
  /** Where prices are heading, if anybody knows: any other word than "INCREASE" says down. */
  increaseDecreseFlag?: string
}

export interface MarketPriceMethods {
  /** One record for each variety of a crop. */
  getCommoditiesForecast(): CommodityRecord[]
  'getMarkets/v2'(of: CommodityRecord): MarketRecord[]
  'getDataForCommodityFormSelectedMarket/v2'(at: { market: MarketRecord; commodity: CommodityRecord }): MarketPrices
}

declare module '@/backend/call' {
  interface RemoteMethods extends MarketPriceMethods {}
}
