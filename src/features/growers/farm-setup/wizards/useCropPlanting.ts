/*
 * Keeps the crop and variety picked in a wizard and plants them on one plot. Choosing a crop moves
 * the caller's screen to the varieties, or straight to the details if there is just one; planting
 * then merges dates, crop, variety and the optional season and age into a single call. A crop has
 * to be chosen before a variety, and both before planting.
 */
import { ref, shallowRef } from 'vue'
import { call } from '@/backend'
import { useCropChoice, type Screens, type VarietyChoice } from '@/features/common/set-up-steps'

export const cropScreens = ['crop-select', 'variety-select', 'crop-details'] as const
export type CropScreen = (typeof cropScreens)[number]

interface CropData {
  cropIdentifier: string
  cropName: string
}

/** From the choice of a crop to its planting on a plot. */
export function useCropPlanting(
  { screen, press }: Pick<Screens<string>, 'screen' | 'press'>,
  plotId: () => string,
  onPlanted: () => unknown,
) {
  const choice = useCropChoice()
  const crop = shallowRef<CropData>()
  const variety = shallowRef<VarietyChoice>()
  /** The crop has just one variety, so nobody was asked. */
  const skippedVariety = ref(false)

  function chooseVariety(chosen: VarietyChoice) {
    variety.value = chosen
    choice.setSeasonDataForCrop(crop.value!.cropIdentifier, chosen.varietyIdentifier)
    screen.value = 'crop-details'
  }

  function chooseCrop(chosen: CropData) {
    // Picking the same crop again keeps its variety. Another crop drops it, or `plant` could send
    // a variety of the former crop.
    if (crop.value?.cropIdentifier !== chosen.cropIdentifier) variety.value = undefined
    crop.value = chosen
    const only = choice.onlyVarietyOf(chosen.cropIdentifier)
    skippedVariety.value = !!only
    // Relies on `crop` being set above, because `chooseVariety` reads its identifier unchecked.
    if (only) chooseVariety(only)
    else screen.value = 'variety-select'
  }

  const plant = (dates: { date: Date; transplantedOn?: Date }) =>
    press(async () => {
      const { season, age } = choice
      await call('addNewCropToPlot', plotId(), undefined, {
        ...dates,
        crop: {
          ...crop.value!,
          ...variety.value!,
          ...(season.value && { season: season.value }),
          ...(age.value && { age: age.value }),
        },
      })
      await onPlanted()
    })

  const beforeDetails = () => (skippedVariety.value ? 'crop-select' : 'variety-select')

  return { choice, crop, variety, chooseCrop, chooseVariety, plant, beforeDetails }
}
export type CropPlanting = ReturnType<typeof useCropPlanting>
