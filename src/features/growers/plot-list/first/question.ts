/** Before a plot of somebody else leaves the list. */
export const REMOVAL = {
  title: 'are_you_sure',
  text: 'page_plot_select_delete_shared_plot_warning',
  confirmLabel: 'confirm',
  cancelLabel: 'cancel',
  tone: 'warning',
} as const
