import { t } from '@/texts'

/** Two letters for a badge: "Green Valley" gives GV. */
export const initials = (name?: string | null) =>
  (name ?? '')
    .split(' ')
    .map((word) => [...word.trim()][0] ?? 'K')
    .slice(0, 2)
    .join('')

export const currencyConvert = (code?: string): string | undefined => (code === 'INR' ? t('currency_symbol_inr') : code)

/** First-generation pages write nothing, and 0, as a hyphen. */
export const blankCheck = <T>(value: T) => value || '-'
