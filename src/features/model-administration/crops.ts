import { call } from '@/backend'
import { tCrop, updateCropV2Localization } from '@/texts'
import { useLoad } from '@/ui/useLoad'

/** The crops of the second framework, with their names. */
export const useCrops = () =>
  useLoad(async () => {
    const answer = await call('getCropV2CropConfigurations', true)
    updateCropV2Localization(answer?.updatedLocale)
    return answer?.configData ?? []
  })

/** A name as far as it is known; "KIRVO_CROP_DRAGON_FRUIT" is "DRAGON FRUIT" until it has come. */
const nameOr = (key: string, identifier: string) => {
  const name = tCrop(key)
  return name === key ? identifier.replaceAll('_', ' ') : name
}
export const cropName = (identifier: string) => nameOr(identifier, identifier.replace('KIRVO_CROP_', ''))
export const modelName = (identifier: string) => nameOr(`PEST_${identifier}_NAME`, identifier)
