/*
 * Decides which entries a plot's menu offers and where each one leads: to a path, an editor or a
 * dialog. Entitlements, access rights and the state of the plot give each entry a flag. A last
 * filter then drops entries whose path or editor isn't available.
 */
import type { CropCycleRecord, PlotRecord } from '@/backend'
import { hasDevice, pathTo } from '@/format'
import { hasAccess, hasEntitlement, isKnown } from '@/session'
import type { EditorName } from './editors'

/**
 * Exactly one of the three keys is set, and the filter in menuItems tells them apart by the key
 * that is present.
 */
export type MenuAction = { path: string } | { editor: EditorName } | { dialog: 'endSeason' | 'gdd' }

export type MenuItem = MenuAction & { label: string }

/**
 * Without a farmId the address still carries the parameter, with an empty value.
 */
export const addCropPath = ({ _id, farmId = '' }: PlotRecord) =>
  hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')
    ? pathTo`/crop-v2-add-crop/${_id}?from=farmManagement&farmId=${farmId}`
    : pathTo`/crop-add/${_id}`

/** What may be done with a plot, in the order of the menu. */
export function menuItems(
  plot: PlotRecord,
  cycle: CropCycleRecord | undefined,
  propertiesPath: string | undefined,
  hasEditor: (name: EditorName) => boolean,
): MenuItem[] {
  const { activeCropId, crop, gdd, dripDetails } = plot
  const isV2 = hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')
  const manages = hasAccess('MANAGE_FARM')
  const sets = hasAccess('UPDATE_PLOT_GDD_TRANSPLANTATION_DATE')
  // Degree days need a device on the plot and a running crop besides the right and the
  // entitlement.
  const setsGdd = sets && hasEntitlement('ENABLE_GROWING_DEGREE_DAYS') && hasDevice(plot) && !!activeCropId
  // Needs the season's record too: while cycle is undefined, both entries that depend on this stay
  // hidden.
  const isDated = sets && !isV2 && !!activeCropId && !!cycle?.transplantedOn

  // The order here is the order shown. The two gdd entries exclude each other: a plot with gdd
  // gets the edit entry, but not under V2, and one without gets the add entry.
  const all: [boolean, MenuItem][] = [
    [manages && !activeCropId, { label: 'page_plotDetail_add_new_crop', path: addCropPath(plot) }],
    [manages, { label: 'page_dashboard_end_cycle', dialog: 'endSeason' }],
    [manages, { label: 'page_plotDetail_edit_soil_type', editor: 'plotDetailsSoilEdit' }],
    [manages, { label: 'page_plot_details_edit_cultivation_type', editor: 'plotDetailsCultivationTypeEdit' }],
    [true, { label: 'page_plotDetail_past_crop', path: pathTo`/crop-history/${plot._id}` }],
    [setsGdd && !!gdd && !isV2, { label: 'page_plot_detail_edit_optimal_gdd', dialog: 'gdd' }],
    [setsGdd && !gdd, { label: 'page_plot_detail_add_optimal_gdd', dialog: 'gdd' }],
    [
      isV2 && !!crop && hasAccess('CROP_V2_IRRIGATION_EDIT_DRIP_TIME'),
      { label: 'page_plot_detail_edit_drip_time', editor: 'dripTimeUpdate' },
    ],
    [
      isV2 && !!dripDetails && hasAccess('CROP_V2_IRRIGATION_EDIT_DRIP_DETAILS'),
      { label: 'page_plot_detail_edit_drip_details', editor: 'dripDetailsUpdate' },
    ],
    [
      isDated && !!gdd?.optimalGDD && !!gdd.baseTemperature,
      { label: 'page_plotDetails_update_custom_gdd_heading', editor: 'plotDetailsGDDUpdate' },
    ],
    [isDated, { label: 'page_plotDetails_update_transplantation_date_heading', editor: 'transplantationDateUpdate' }],
    [
      hasAccess('VIEW_INFORMATION_MANAGEMENT') && !!propertiesPath,
      { label: 'page_plotDetails_crop_properties_for_this_plot', path: propertiesPath ?? '' },
    ],
  ]
  // A dialog entry needs its flag alone. A path must also be known to the session, and an editor
  // must pass hasEditor.
  return all.flatMap(([isShown, item]) =>
    isShown && (!('path' in item) || isKnown(item.path)) && (!('editor' in item) || hasEditor(item.editor))
      ? [item]
      : [],
  )
}
