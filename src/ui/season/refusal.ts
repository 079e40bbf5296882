import { convertDateLL, type DateLike } from '@/format'
import { createToast, errorText, showError } from '@/notices'

const isDateRefused = (error: unknown) => (error as { error?: unknown } | undefined)?.error === 'INVALID_END_DATE'

/** Why a season could not end. Where its end lies before its start, the words name that start. */
export const seasonEndRefusal = (error: unknown, seasonStart?: DateLike | null): string =>
  errorText(error).replaceAll('@season_start_date', convertDateLL(seasonStart) ?? '—')

export function showSeasonEndRefusal(error: unknown, seasonStart?: DateLike | null) {
  if (isDateRefused(error)) createToast('error', seasonEndRefusal(error, seasonStart), 'error')
  else showError(error)
}
