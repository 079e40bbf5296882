/*
 * Declares the community area's pages as route records. Their components come through dynamic
 * imports, so a page is loaded only when its `load` runs. Of the two records with a `back`, one
 * gives the name of a route and the other a path, so changing either target means changing it here
 * too.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/upgrade',
    name: 'upgrade',
    topLevel: true,
    page: 'DeviceOffer',
    load: () => import('./device-offer/DeviceOfferPage.vue'),
  },
  {
    path: '/buy-kirvo',
    name: 'buyKirvo',
    title: 'kirvo_farms_upgrade_buy_kirvo_label',
    back: 'upgrade',
    page: 'BuyDevice',
    load: () => import('./device-offer/BuyDevicePage.vue'),
  },
  {
    path: '/network',
    name: 'network',
    topLevel: true,
    page: 'Network',
    load: () => import('./feed/FeedPage.vue'),
  },
  {
    path: '/nps-survey',
    name: 'nps-survey',
    title: 'nps_survey_title',
    noBottomBar: true,
    page: 'Survey',
    load: () => import('./survey/SurveyPage.vue'),
  },
  {
    path: '/rate-app',
    name: 'rate-app',
    topLevel: true,
    noBottomBar: true,
    group: 'public',
    page: 'Rating',
    // The one record here in the `public` group; `useRating` reckons with visitors who are signed
    // out.
    load: () => import('./rating/RatingPage.vue'),
  },
  {
    path: '/kirvo-fresh',
    name: 'kirvo-fresh',
    topLevel: true,
    page: 'Fresh',
    load: () => import('./fresh/FreshPage.vue'),
  },
  {
    path: '/kirvo-fresh-add-edit',
    name: 'kirvo-fresh-add-edit',
    title: 'kirvo_fresh_sell_crop',
    back: '/kirvo-fresh',
    page: 'ListingForm',
    load: () => import('./fresh/ListingFormPage.vue'),
  },
] satisfies AreaRoute[]
