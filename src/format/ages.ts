import { t } from '@/texts'
import { hoursSince, type DateLike } from './dates'

/** "1 day", "2 days": to be put into a sentence. */
const daysText = (days: number) => (days === 1 ? t('age_one_day') : t('age_days', { days }))

/** Age of an advice that is a day old or more. */
export function adviceAge(datetime?: DateLike, now?: DateLike): string | undefined {
  const days = Math.trunc(hoursSince(datetime, now) / 24)
  return days >= 1 ? daysText(days) : undefined
}

export interface CropAge {
  /** The season does not tell ages apart. */
  isForAgeDisabledSeason?: boolean
  range?: { min: number; max: number; noUpperCap?: boolean }
}

/** The age of a perennial crop, in years. */
export function ageName({ isForAgeDisabledSeason, range }: CropAge) {
  if (isForAgeDisabledSeason || !range) return t('manage_crop_season_ages_default_age_range_label')
  const { min = '—', max = '—', noUpperCap } = range
  return noUpperCap
    ? t('manage_crop_season_ages_range_with_max_range_age_name_label', { min, max })
    : t('manage_crop_season_ages_range_with_min_max_age_name_label', { min, max })
}
