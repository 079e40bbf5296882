import { getCropIconImage, pathTo } from '@/format'

interface Crop {
  identifier: string
  cropIdentifier?: string
  name: string
}

/** Crops as `CropModels` shows them. While the numbers in use are unknown, none shows. */
export const cropEntries = <C extends Crop>(
  crops: readonly C[] | undefined,
  { under, modelsOf, counts }: { under: string; modelsOf: (crop: C) => unknown; counts?: Record<string, number> },
) =>
  crops?.map((crop) => {
    const models = modelsOf(crop)
    return {
      to: pathTo`${under}/${crop.identifier}`,
      name: crop.name,
      icon: getCropIconImage(crop.cropIdentifier),
      models: Array.isArray(models) ? models.length : 0,
      used: counts && (counts[crop.identifier] ?? 0),
    }
  })
