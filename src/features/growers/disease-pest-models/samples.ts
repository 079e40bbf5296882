/*
 * Fills the parameters of this feature's routes with values that can be opened, some with an `as`
 * beside the address; `satisfies` checks the shape against `Samples` and keeps the literal types.
 */
import type { Samples } from '@/features/routes'

export default {
  '/diesease-prediction/:crop': { at: '/diesease-prediction/GRAPE' },
  '/pest-detection/:crop': { at: '/pest-detection/GRAPE' },
  '/pest-prediction/:modelOwner': { at: '/pest-prediction/my-models' },
  '/pest-prediction/:modelOwner/:crop': { at: '/pest-prediction/my-models/OUR_VINEYARD' },
  '/disease-analytics/plot/:plotId': { at: '/disease-analytics/plot/plot-thompson' },
  '/pest-models-v2/:type': { at: '/pest-models-v2/PEST', as: '9000000002' },
  '/pest-models-v2/crop/:crop': { at: '/pest-models-v2/crop/KIRVO_CROP_GRAPE?isDisease=true', as: '9000000002' },
} satisfies Samples
