/** Text keys of the dialog that changes a name and a size. */
export interface EditTexts {
  title: string
  name: string
  namePlaceholder: string
  nameMissing: string
  nameTooShort: string
  nameTooLong: string
  size: string
  /**
   * Optional, since `farmTexts` has none; whoever shows it must cope with `undefined`.
   */
  sizePlaceholder?: string
  sizeMissing: string
  sizeTooSmall: string
  sizeTooLarge: string
  submit: string
  saved: string
}

/**
 * Some keys begin with `page_add_farm` or `page_farm_mgmt` rather than with the dialog's own
 * prefix, so search for other uses before changing the text behind them.
 */
export const farmTexts: EditTexts = {
  title: 'modal_edit_farm_title',
  name: 'modal_edit_farm_name_label',
  namePlaceholder: 'modal_edit_farm_please_enter_name',
  nameMissing: 'page_farm_mgmt_farm_name_error',
  nameTooShort: 'page_add_farm_min_error',
  nameTooLong: 'page_add_farm_max_error',
  size: 'page_add_farm_size_in_acres',
  sizeMissing: 'page_farm_mgmt_farm_size_required_error',
  sizeTooSmall: 'page_farm_mgmt_farm_size_min_error',
  sizeTooLarge: 'page_farm_mgmt_farm_size_max_error',
  submit: 'modal_edit_farm_update_btn_label',
  saved: 'modal_edit_farm_details_success',
}

/**
 * The placeholder of the size and the message for a missing size share one key, so a new wording
 * changes both. The type makes the compiler report a required key that is left out, but not a key
 * without a text.
 */
export const plotTexts: EditTexts = {
  title: 'modal_edit_plot_title',
  name: 'modal_edit_plot_name_label',
  namePlaceholder: 'modal_edit_plot_please_enter_name',
  nameMissing: 'page_plot_enter_name',
  nameTooShort: 'page_add_plot_min_error',
  nameTooLong: 'page_add_plot_max_error',
  size: 'modal_edit_plot_size_label',
  sizePlaceholder: 'modal_edit_plot_please_enter_size',
  sizeMissing: 'modal_edit_plot_please_enter_size',
  sizeTooSmall: 'plot_size_min_error',
  sizeTooLarge: 'plot_size_max_error',
  submit: 'modal_edit_plot_update_btn_label',
  saved: 'modal_edit_plot_details_success',
}
