import { shallowRef } from 'vue'
import { call } from '@/backend'
import { AddEmailDialog } from '@/features/common/account'
import { showDialog } from '@/notices'
import { user } from '@/session'
import { useSaving } from '@/ui/useSaving'
import type { FileType, ForecastPeriod } from './backend'

/**
 * Has a plot's forecast mailed as a file, for a page with export buttons: `exportingOf` tells which file is being asked
 * for. Who has no e-mail address is asked for one first.
 */
export function useForecastExport(plotId: string) {
  const exporting = shallowRef<`${ForecastPeriod}-${FileType}`>()
  const { save } = useSaving({
    async send(period: ForecastPeriod, fileType: FileType) {
      exporting.value = `${period}-${fileType}`
      try {
        await call('exportDailyForecastData', plotId, fileType, period)
      } finally {
        exporting.value = undefined
      }
    },
    success: 'page_dashboard_export_data_success',
  })
  return {
    exportingOf: (period: ForecastPeriod) => exporting.value?.split(`${period}-`)[1] as FileType | undefined,
    async exportAs(period: ForecastPeriod, fileType: FileType) {
      if (!user.value || user.value.emails !== undefined) return save(period, fileType)
      showDialog(AddEmailDialog, { onSaved: () => save(period, fileType) })
    },
  }
}
