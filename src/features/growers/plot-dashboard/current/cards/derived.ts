import type { EtoForecastDay, VpdReport } from '@/backend'
import { convertTime, formatAs, minute, nextSlots, roundOf } from '@/format'
import { t } from '@/texts'

export interface DerivedRow {
  label: string
  value: string
}

/** Nothing and 0 are no forecast. */
const value = (number: number | undefined, factor = 1) => roundOf(number ? number * factor : undefined)

/** What the crop drinks from today on, by its crop factor. */
export const etoRows = (days: readonly EtoForecastDay[], kc: string | number): DerivedRow[] =>
  days.map(({ date, evapoTranspiration }, index) => ({
    label: index === 0 ? t('plot_dashboard_v3_today_9am') : (formatAs('D MMM', date) ?? '—'),
    value: value(evapoTranspiration, Number(kc) || 1),
  }))

/** The next five hours. */
export function vpdRows({ forecastedVPD }: VpdReport, now = minute.value): DerivedRow[] {
  return nextSlots(forecastedVPD?.vpd, now).map(({ time, vpd }) => ({
    label: t('plot_dashboard_v3_today', { param: convertTime(time) }),
    value: value(vpd),
  }))
}
