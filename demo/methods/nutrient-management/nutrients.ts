/*
 * Lists the fertilizer table for callers with the viewing right and adds rows to it for those with
 * the adding right.
 */
import type { NutrientMethods } from '../../../src/features/staff/nutrient-management/backend'
import { fertilizerNames, fertilizers } from '../../world'
import type { Handlers } from '../handlers'

/**
 * The test runs on the number's printed form: 12.25 passes, while 12.255, -1 and NaN are refused.
 */
const isContent = (value: unknown) => typeof value === 'number' && /^\d+(\.\d{1,2})?$/.test(String(value))

export const nutrients: Handlers<NutrientMethods> = {
  getCropV2Fertilizers() {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    return {
      fertilizers: fertilizers.all().map(({ _id, ...fertilizer }) => fertilizer),
      updatedLocale: [{ _id: 'en', lang: fertilizerNames }],
    }
  },

  createNewCropV2Fertilizer({ key, primarySource, N, P, K }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const isWhole = typeof key === 'string' && key.trim() && ['N', 'P', 'K'].includes(primarySource)
    if (!isWhole || ![N, P, K].every(isContent)) this.fail(400, 'Please check the entries')
    // The key becomes the row's _id, so a duplicate has to be caught before the insert.
    if (fertilizers.get(key)) this.fail(409, 'This fertilizer exists already.')
    fertilizers.insert({ _id: key, key, primarySource, N, P, K })
  },
}
