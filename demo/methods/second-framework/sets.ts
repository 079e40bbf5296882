/*
 * Reads one property set for staff, saves the form with its main properties, and clears its growth
 * stages. Reading needs only the right to view and answers an unknown id with an empty object,
 * while both changes go through changeableSet and fail instead.
 */
import type { CropV2MainProperties } from '../../../src/backend/records'
import { ObjectId } from '../../../src/backend/wireValues'
import type { CropFrameworkMethods } from '../../../src/features/staff/second-framework/backend'
import { changeStages, changeWarmth, cropConfigurations, cropTexts, frameworkJobs, stagePestsOf } from '../../world'
import type { Handlers } from '../handlers'
import { changeableSet } from './changeableSet'

/**
 * Number turns an empty text and null into 0, so both are ruled out by name. A missing value
 * becomes NaN and fails the comparison, while a text such as 2900 passes.
 */
const isAmount = (value: unknown) => value !== '' && value !== null && Number(value) >= 0

type Methods = 'getCropV2Variety' | 'updateMainPropertiesForVariety' | 'resetGrowthStages'

export const frameworkSets: Handlers<Pick<CropFrameworkMethods, Methods>> = {
  getCropV2Variety(id) {
    this.need('VIEW_CROP_V2_INFO_MGMT')
    frameworkJobs.finish()
    const set = cropConfigurations.get(String(id))
    if (!set) return {}
    const configData = { ...set, _id: new ObjectId(set._id), pestConfiguration: stagePestsOf(set._id) }
    return { configData, updatedLocale: cropTexts(set.cropIdentifier) }
  },

  /** What the form knows replaces what was stored, and other keys stay. */
  updateMainPropertiesForVariety({ propertyId, data }) {
    const { _id, mainProperties } = changeableSet(this, propertyId)
    const { totalGDD, baseTemperature, harvestType, enableChillingHours, requiredChillingHours } = data ?? {}
    // The chilling hours are checked only if they are switched on.
    const amounts = [totalGDD, baseTemperature, ...(enableChillingHours ? [requiredChillingHours] : [])]
    const isKnown = harvestType === undefined || harvestType === 'single' || harvestType === 'multiple'
    if (!amounts.every(isAmount) || !isKnown) this.fail(400, 'Please check the entries')
    // The former hours are taken out, so that switching them off does not leave an old number
    // behind.
    const { requiredChillingHours: _former, ...others }: CropV2MainProperties = mainProperties ?? {}
    // The stored properties come first so that the form overrides them. Without a harvestType the
    // stored one stays.
    const changed = {
      ...others,
      totalGDD,
      baseTemperature,
      ...(harvestType && { harvestType }),
      enableChillingHours: enableChillingHours === true,
      ...(enableChillingHours && { requiredChillingHours }),
    }
    changeWarmth(() => cropConfigurations.update(_id, { mainProperties: changed }))
  },

  resetGrowthStages(propertyId) {
    changeStages(changeableSet(this, propertyId)._id, [])
  },
}
