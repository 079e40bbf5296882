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

/** "KIRVO_CROP_DRAGON_FRUIT" is "DRAGON FRUIT" until its name has come. */
export function cropName(identifier: string) {
  const name = tCrop(identifier)
  return name === identifier ? name.replace('KIRVO_CROP_', '').replaceAll('_', ' ') : name
}
