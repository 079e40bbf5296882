/*
 * Loads the crop configurations together with their texts, and names pest models.
 */
import { call } from '@/backend'
import { tCropName, updateCropV2Localization } from '@/texts'
import { useLoad } from '@/ui/useLoad'

/** The crops of the second framework, with their names. */
export const useCrops = () =>
  useLoad(async () => {
    const answer = await call('getCropV2CropConfigurations', true)
    // Must come before the return, so that names are known when the crops are drawn.
    updateCropV2Localization(answer?.updatedLocale)
    return answer?.configData ?? []
  })

export const modelName = (identifier: string) => tCropName(identifier, `PEST_${identifier}_NAME`)
