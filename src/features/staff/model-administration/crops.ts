import { call } from '@/backend'
import { tCropName } from '@/texts'
import { useLoad } from '@/ui/useLoad'

/** The crops of the second framework, with their names. */
export const useCrops = () => useLoad(async () => (await call('getCropV2CropConfigurations', true))?.configData ?? [])

export const modelName = (identifier: string) => tCropName(identifier, `PEST_${identifier}_NAME`)
