/*
 * Registers the market prices page under its address, with its component imported only on demand.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/mandi-insights',
    name: 'mandi-insights',
    title: 'market_prices_heading',
    topLevel: true,
    page: 'MarketPrices',
    ofToday: true,
    load: () => import('./MarketPricesPage.vue'),
  },
] satisfies AreaRoute[]
