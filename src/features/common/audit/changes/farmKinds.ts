/*
 * Builds the details of audit entries about farms, plots, crops, degree days and the depths of
 * moisture sensors. Each `View` unpacks nested records with `record`, so a missing crop or farm
 * gives undefined fields instead of an exception. Rows that several views need come from
 * `degreeDays`, `plotAndCrop` and `depths`; the first two return rows to be spread into `facts`,
 * the last a finished block.
 */
import {
  OLD_AND_UPDATED,
  day,
  fact,
  factIf,
  facts,
  fieldRows,
  heading,
  lines,
  looked,
  record,
  table,
  time,
  type Fact,
  type View,
} from './blocks'
import { t } from '@/texts'

export const farmAdded: View = ({ entity }) => {
  const { name, city, size } = record(entity)
  return [
    lines(
      fact('page_audit_farm_name_label', name),
      fact('page_audit_farm_address_label', city),
      factIf('page_add_farm_size_in_acres', size),
    ),
  ]
}

export const farmDeleted: View = ({ entity }) => {
  const { name, city } = record(entity)
  return [facts(fact('page_audit_name', name), fact('page_audit_farm_address', city))]
}

/**
 * Has a row for each field of the new value: { size: 5 } changed to { size: 0 } reads size, 5, -,
 * because 0 counts as missing.
 */
export const fieldsEdited: View = ({ oldValue, newValue }) => [table(OLD_AND_UPDATED, fieldRows(oldValue, newValue))]

/**
 * The two rows come and go together: any `gdd` brings both, even if one of its values is missing.
 * Without it both are false, which `facts` filters out.
 */
const degreeDays = (gdd: unknown): (Fact | false)[] => {
  const { baseTemperature, optimalGDD } = record(gdd)
  return [
    !!gdd && fact('page_audit_plot_gdd_base_temprature', baseTemperature),
    !!gdd && fact('page_audit_plot_gdd_optimal_gdd', optimalGDD),
  ]
}

export const plotAddedOrDeleted: View = ({ entity }) => {
  // `longnitude` is the key as the records spell it, here and in `plotPlaced`; another spelling
  // would find nothing.
  const { name, plotSize, soil, sensorId, latitude, longnitude, cultivationType, crop, gdd } = record(entity)
  // Whatever isn't OPEN_CULTIVATION, a missing type included, is called protected.
  const isOpen = cultivationType === 'OPEN_CULTIVATION'
  return [
    facts(
      fact('page_audit_name', name),
      fact('page_audit_plot_size', plotSize),
      fact('page_audit_plot_soil_type', record(soil).type),
      fact('page_audit_sensorId', sensorId),
      fact('page_audit_latitude', latitude),
      fact('page_audit_longnitude', longnitude),
      fact('page_audit_cultivation_type', t(isOpen ? 'open_field' : 'protected_cultivation')),
      !!crop && fact('page_audit_plot_crop_name_label', record(crop).cropName, looked),
      ...degreeDays(gdd),
    ),
  ]
}

/**
 * Rows without a value are left out here, whereas `plotAddedOrDeleted` keeps its rows for name and
 * position.
 */
export const plotPlaced: View = ({ entity }) => {
  const { plotDetails, farmDetails, latitude, longnitude } = record(entity)
  return [
    facts(
      factIf('audit_page__modal_plot_name', record(plotDetails).name),
      factIf('page_audit_farm_name_label', record(farmDetails).name),
      factIf('page_audit_latitude', latitude),
      factIf('page_audit_longnitude', longnitude),
    ),
  ]
}

export const cropAdded: View = ({ entity }) => {
  const { crop, transplantedOn, gdd } = record(entity)
  // Season and age are objects of which only the name is shown. `fact` doesn't translate by
  // itself, so `looked` is handed over for each of these names.
  const { cropName, varietyName, season, age } = record(crop)
  return [
    facts(
      fact('page_audit_plot_crop_name_label', cropName, looked),
      fact('page_audit_plot_crop_variety_name_label', varietyName, looked),
      fact('page_audit_plot_crop_season_label', record(season).name, looked),
      fact('page_audit_plot_crop_age_label', record(age).name, looked),
      factIf('page_plotDetails_update_transplantation_date_input_label', transplantedOn, time),
      ...degreeDays(gdd),
    ),
  ]
}

/**
 * Takes the name of the farm rather than the farm, because the entries keep it in different
 * places: `farmName` beside the plot, or `name` inside `farmData`. `factIf` reads with `looked` by
 * default, so crop names that are text keys are translated.
 */
const plotAndCrop = (plot: unknown, farmName: unknown) => {
  const { name, crop } = record(plot)
  return [
    factIf('audit_page__modal_plot_name', name),
    factIf('page_audit_farm_name_label', farmName),
    factIf('audit_page__modal_crop_name', record(crop).cropName),
    factIf('audit_page__modal_variety_name', record(crop).varietyName),
  ]
}

export const transplanted: View = ({ entity }) => {
  const { plot, farmName, oldTransplantationDate, transplantationDate } = record(entity)
  return [
    facts(
      ...plotAndCrop(plot, farmName),
      factIf('page_audit_old_transplantation_date_label', oldTransplantationDate, day),
      factIf('page_plotDetails_update_transplantation_date_input_label', transplantationDate, day),
    ),
  ]
}

/**
 * The old and new values lie beside the entity and are written as they are, while the entity only
 * tells which plot and farm they belong to.
 */
export const degreeDaysUpdated: View = ({ entity, oldValue, newValue }) => {
  const { plotData, farmData } = record(entity)
  return [
    facts(
      ...plotAndCrop(plotData, record(farmData).name),
      factIf('page_audit_old_gdd_label', oldValue),
      factIf('page_audit_new_gdd_label', newValue),
    ),
  ]
}

export const seasonEnded: View = ({ entity }) => [
  lines(fact('page_audit_harvest_date_label', record(entity).harvestDate, day)),
]

const depths = (value: unknown) => {
  const { primary, secondary } = record(value)
  // `trim` removes the space that would be left if the depth or the unit turned out empty.
  const inches = (depth: unknown) => `${looked(depth)} ${t('page_record_moisture_depth_unit_inches')}`.trim()
  return lines(
    fact('page_record_moisture_depth_primary_sm', primary, inches),
    fact('page_record_moisture_depth_secondary_sm', secondary, inches),
  )
}

/**
 * Here the entity itself holds the two depths.
 */
export const depthsAdded: View = ({ entity }) => [depths(entity)]

/**
 * Both states lie inside the entity, and the key `updatedvalue` has a small v. A state that is
 * missing still gets its heading and two rows.
 */
export const depthsUpdated: View = ({ entity }) => [
  heading('page_audit_old_data_heading'),
  depths(record(entity).oldValue),
  heading('page_audit_updated_data_heading'),
  depths(record(entity).updatedvalue),
]
