/*
 * Takes a shared plot away in a fixed order: confirmation, backend call, then the caller's drop. A
 * refusal or a failed call never reaches drop, so the list stays as it was.
 */
import { call, type PlotRecord } from '@/backend'
import { confirm, showError, showSuccess } from '@/notices'
import { t } from '@/texts'

/** Asks first, then takes the plot off the user's list; it stays with its owner. */
export async function removeSharedPlot({ _id, name }: PlotRecord, drop: (plotId: string) => void) {
  const sure = await confirm({
    title: t('plot_select_remove_shared_plot_confirmation_label', { plotName: name }),
    confirmLabel: 'plot_select_remove_shared_plot_confirmation_yes_label',
    cancelLabel:
      'onboarding_v4_personal_details_device_status_confirmation_device_non_opt_in_confirmation_modal_no_btn',
  })
  if (!sure) return
  try {
    await call('removeSharedPlotForUser', _id)
    // Runs inside the try, so an error thrown by drop is shown too.
    drop(_id)
    showSuccess('page_plot_select_shared_plot_deleted_successfully')
  } catch (error) {
    showError(error)
  }
}
