import { ageName, type CropAge } from '@/format'
import { t } from '@/texts'

/** Where the ages of a season are kept, the one that stands for all of them leads to the variety's properties. */
export const ageTitle = (age: CropAge) =>
  age.isForAgeDisabledSeason ? t('manage_crop_season_ages_manage_variety_configuration_label') : ageName(age)
