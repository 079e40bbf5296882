import { shallowRef } from 'vue'
import { call } from '@/backend'
import { showDialog, showError, showSuccess } from '@/notices'
import { user } from '@/session'
import AddEmailDialog from './AddEmailDialog.vue'
import type { FileType, ForecastPeriod } from './backend'

async function request(plotId: string, period: ForecastPeriod, fileType: FileType) {
  try {
    await call('exportDailyForecastData', plotId, fileType, period)
    showSuccess('page_dashboard_export_data_success')
  } catch (error) {
    showError(error)
  }
}

/** Has a plot's forecast mailed as a file. Who has no e-mail address is asked for one first. */
export async function exportForecast(plotId: string, period: ForecastPeriod, fileType: FileType) {
  if (!user.value || user.value.emails !== undefined) return request(plotId, period, fileType)
  showDialog(AddEmailDialog, { onSaved: () => request(plotId, period, fileType) })
}

/** For a page with export buttons: `exporting` is the file that is being asked for. */
export function useForecastExport(plotId: string) {
  const exporting = shallowRef<`${ForecastPeriod}-${FileType}`>()
  return {
    exporting,
    async exportAs(period: ForecastPeriod, fileType: FileType) {
      if (exporting.value) return
      exporting.value = `${period}-${fileType}`
      await exportForecast(plotId, period, fileType)
      exporting.value = undefined
    },
  }
}
