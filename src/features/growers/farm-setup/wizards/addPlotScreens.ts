/**
 * The order counts: progressOf and screenBefore work from a screen's index, so moving an entry
 * shifts both.
 */
export const addPlotScreens = [
  'farm-add-select',
  'plot-add',
  'device-status-confirmation',
  'plot-location',
  'add-device',
  'moisture-depth',
  'select-soil',
  'crop-select',
  'variety-select',
  'crop-details',
  'plot-addition-success',
] as const
export type AddPlotScreen = (typeof addPlotScreens)[number]
