/*
 * Removes a shared plot in a fixed order: the question, the backend call, then `drop` and the
 * success notice, both skipped unless `confirm` resolves to something truthy.
 */
import { call, type PlotRecord } from '@/backend'
import { confirm, showSuccess } from '@/notices'
import { t } from '@/texts'

/**
 * `send` is left out because `removeSharedPlot` adds it itself, so a caller's own question
 * supplies only the wording.
 */
type Question = Omit<Parameters<typeof confirm>[0], 'send'>

const questionOf = ({ name }: PlotRecord): Question => ({
  title: t('plot_select_remove_shared_plot_confirmation_label', { plotName: name }),
  confirmLabel: 'plot_select_remove_shared_plot_confirmation_yes_label',
  cancelLabel: 'onboarding_v4_personal_details_device_status_confirmation_device_non_opt_in_confirmation_modal_no_btn',
})

/** Asks first, then takes the plot off the user's list; it stays with its owner. */
export async function removeSharedPlot(plot: PlotRecord, drop: (plotId: string) => void, question = questionOf(plot)) {
  const isRemoved = await confirm({ ...question, send: () => call('removeSharedPlotForUser', plot._id) })
  if (!isRemoved) return
  drop(plot._id)
  showSuccess('page_plot_select_shared_plot_deleted_successfully')
}
