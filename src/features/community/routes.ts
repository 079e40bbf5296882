/*
 * Declares the pages for the device offer, the survey and the app rating. Each `load` imports its
 * page when it is called. The rating alone is in the `public` group, and its sample has `as` null,
 * while both offer pages name a user there.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/upgrade',
    name: 'upgrade',
    topLevel: true,
    page: 'DeviceOffer',
    load: () => import('./device-offer/DeviceOfferPage.vue'),
    sample: { as: '9000000003' },
  },
  {
    path: '/buy-kirvo',
    name: 'buyKirvo',
    title: 'kirvo_farms_upgrade_buy_kirvo_label',
    back: 'upgrade',
    page: 'BuyDevice',
    load: () => import('./device-offer/BuyDevicePage.vue'),
    sample: { as: '9000000003' },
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
    load: () => import('./rating/RatingPage.vue'),
    sample: { as: null },
  },
] satisfies AreaRoute[]
