import { call } from '@/backend'
import { tCrop } from '@/texts'

const byIdentifier = (crops: { cropIdentifier: string }[] = []) =>
  crops.map(({ cropIdentifier: id }) => ({ id, name: id }))

/** The crops that staff keep icons for, by their identifiers. */
export const cropsWithIcons = async () => byIdentifier((await call('getCropConfigList'))?.cropConfigList)

/** The crops that growers choose from. */
export const growersCrops = async () => byIdentifier((await call('getCropV2CropConfigurations', true))?.configData)

export const growersCropsByName = async () => (await growersCrops()).map(({ id }) => ({ id, name: String(tCrop(id)) }))
