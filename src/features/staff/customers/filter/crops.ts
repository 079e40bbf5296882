import { toggled } from '@/ui/choices/options'
import type { CropChoice, CropWithVarieties } from '../backend'

const varietiesOf = ({ variety }: CropWithVarieties) => (variety ?? []).map(({ identifier }) => identifier)

/** A crop comes and goes with all its varieties. */
export const withCrop = (
  { selectedCrops, selectedVarieties }: CropChoice,
  crop: CropWithVarieties,
  isOn: boolean,
): CropChoice => {
  const own = varietiesOf(crop)
  const others = selectedVarieties.filter((id) => !own.includes(id))
  return {
    selectedCrops: toggled(selectedCrops, crop.identifier, isOn),
    selectedVarieties: isOn ? [...others, ...own] : others,
  }
}

/** The first variety brings its crop, the last one takes it away. */
export function withVariety(choice: CropChoice, crop: CropWithVarieties, variety: string, isOn: boolean): CropChoice {
  const selectedVarieties = toggled(choice.selectedVarieties, variety, isOn)
  const hasAny = varietiesOf(crop).some((id) => selectedVarieties.includes(id))
  return { selectedCrops: toggled(choice.selectedCrops, crop.identifier, hasAny), selectedVarieties }
}
