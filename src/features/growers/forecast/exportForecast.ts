import { call } from '@/backend'
import { AddEmailDialog } from '@/features/common/account'
import { showDialog } from '@/notices'
import { user } from '@/session'
import { useSaving } from '@/ui/useSaving'
import type { FileType, ForecastPeriod } from './backend'

const TYPES: readonly FileType[] = ['xlsx', 'csv']

/**
 * Has a plot's forecast mailed as a file, for a page with export buttons: `exportingOf` tells which files are being asked
 * for. Who has no e-mail address is asked for one first.
 */
export function useForecastExport(plotId: string) {
  const orderOf = (period: ForecastPeriod, fileType: FileType) =>
    useSaving({
      send: () => call('exportDailyForecastData', plotId, fileType, period),
      success: 'page_dashboard_export_data_success',
    })
  const ordersOf = (period: ForecastPeriod) => ({ xlsx: orderOf(period, 'xlsx'), csv: orderOf(period, 'csv') })
  const orders = { hourly: ordersOf('hourly'), daily: ordersOf('daily') }

  return {
    exportingOf: (period: ForecastPeriod) => TYPES.filter((fileType) => orders[period][fileType].busy.value),
    async exportAs(period: ForecastPeriod, fileType: FileType) {
      const { save } = orders[period][fileType]
      if (!user.value || user.value.emails !== undefined) return save()
      showDialog(AddEmailDialog, { onSaved: () => save() })
    },
  }
}
