import { t } from '@/texts'

/** "1 day", "2 days": to be put into a sentence. */
export const daysText = (days: number) => (days === 1 ? t('age_one_day') : t('age_days', { days }))
