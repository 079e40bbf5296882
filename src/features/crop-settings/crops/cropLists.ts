import { call } from '@/backend'
import { tCrop, updateCropV2Localization } from '@/texts'

const byIdentifier = (crops: { cropIdentifier: string }[] = []) =>
  crops.map(({ cropIdentifier: id }) => ({ id, name: id }))

/** The crops that staff keep icons for, by their identifiers. */
export const cropsWithIcons = async () => byIdentifier((await call('getCropConfigList'))?.cropConfigList)

/** The crops that growers choose from. */
export async function growersCrops() {
  const answer = await call('getCropV2CropConfigurations', true)
  updateCropV2Localization(answer?.updatedLocale)
  return byIdentifier(answer?.configData)
}

export const growersCropsByName = async () => (await growersCrops()).map(({ id }) => ({ id, name: String(tCrop(id)) }))
