/*
 * Keeps the staff's settings for pest monitoring: risk ranges, intervals by crop, pest type and
 * growth stage, and one window per crop. A change needs `ADD_CROP_V2_INFO_MGMT`, is checked,
 * written to its store and then passed to `noteChange`. Bad risk ranges and intervals end the call
 * with a 400, whereas a window that cannot be kept is answered with false.
 */
import {
  PEST_TYPES,
  type ModelAdministrationMethods,
  type MonitoringWindowRecord,
} from '../../../src/features/staff/model-administration/backend'
import { faultOf } from '../../../src/features/staff/model-administration/risk-categories/ranges'
import type { Caller } from '../../protocol/caller'
import {
  cropKind,
  intervalId,
  monitoringIntervals,
  monitoringWindows,
  noteChange,
  riskCategories,
  stageCodes,
} from '../../world'
import type { Handlers } from '../handlers'

type Methods =
  | 'getRiskCategory'
  | 'updateRiskCategory'
  | 'getMonitoringIntervals'
  | 'getStageGrowthCode'
  | 'addNewPestMonitoringInterval'
  | 'getMonitoringWindows'
  | 'addNewPestMonitoringWindow'
  | 'updatePestMonitoringWindow'

/**
 * Numbers sent as text fail here, as `Number.isInteger('4')` is false; so do fractions and NaN.
 * The conversion after it only satisfies the compiler.
 */
const isCount = (value: unknown, least: number) => Number.isInteger(value) && Number(value) >= least

function keepWindow(caller: Caller, { cropIdentifier, startWindow, stopWindow }: MonitoringWindowRecord) {
  const crop = cropKind(cropIdentifier)
  if (!crop || !isCount(startWindow, 0) || !isCount(stopWindow, 0)) return false
  // Has to be read before the insert, or a new window would find itself and be logged as an
  // update.
  const oldValue = monitoringWindows.get(cropIdentifier)
  const newValue = { _id: cropIdentifier, cropIdentifier, cropName: crop.crop, startWindow, stopWindow }
  monitoringWindows.insert(newValue)
  const change = { flag: oldValue ? 'updated' : 'added', oldValue, newValue }
  noteChange(caller, 'CROP_V2_PEST_MONITORING_WINDOW', { _id: cropIdentifier }, change)
  return true
}

export const monitoring: Handlers<Pick<ModelAdministrationMethods, Methods>> = {
  getRiskCategory() {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT')
    return riskCategories.all()
  },

  updateRiskCategory(categories) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // The ranges are judged as one set, so a list that leaves a category out is refused even if
    // its own entries are fine.
    const known =
      categories.length === riskCategories.all().length && categories.every(({ _id }) => riskCategories.get(_id))
    // Sorting a copy, highest maximum first, leaves the order of the caller's list as it was. Any
    // fault that comes back means refusal.
    if (!known || faultOf([...categories].sort((a, b) => b.thresholdMax - a.thresholdMax)))
      this.fail(400, 'The ranges have to go from 0 to 100 without a gap.')
    // A deep copy, because the log needs the values from before the loop even if the rows are
    // changed in place.
    const oldValue = structuredClone(riskCategories.all())
    for (const { _id, thresholdMin, thresholdMax } of categories)
      riskCategories.update(_id, { thresholdMin, thresholdMax })
    const change = { oldValue, newValue: riskCategories.all() }
    noteChange(this, 'CROP_V2_PEST_RISK_CATEGORY_UPDATE', { _id: 'risk-categories' }, change)
  },

  getMonitoringIntervals(crop) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT')
    const rows = monitoringIntervals.find((row) => row.crop === crop)
    // The types come in the order of `PEST_TYPES`, and a type without intervals is left out
    // instead of being sent with an empty list.
    return Object.fromEntries(
      PEST_TYPES.map((type) => [
        type,
        rows
          .filter(({ pestType }) => pestType === type)
          .map(({ growthStageName, pestMonitoringInterval }) => ({ growthStageName, pestMonitoringInterval })),
      ]).filter(([, list]) => list!.length),
    )
  },

  getStageGrowthCode(crop) {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT')
    return cropKind(crop) ? stageCodes(crop) : []
  },

  addNewPestMonitoringInterval({ crop, pestType, growthStageName, pestMonitoringInterval }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // The stage has to belong to this very crop; a code known only for another crop is refused. An
    // interval starts at 1, unlike a window's bounds, which may be 0.
    const isKnown = PEST_TYPES.some((type) => type === pestType) && stageCodes(crop).includes(growthStageName)
    if (!isKnown || !isCount(pestMonitoringInterval, 1)) this.fail(400, 'Please check the entries')
    const _id = intervalId(crop, pestType, growthStageName)
    const before = monitoringIntervals.get(_id)
    // Sending 4 where 4 is stored changes nothing, logs nothing and returns false; sending 5
    // replaces it and is logged as an update.
    if (before?.pestMonitoringInterval === pestMonitoringInterval) return false
    monitoringIntervals.insert({ _id, crop, pestType, growthStageName, pestMonitoringInterval })
    const deed = before ? 'CROP_V2_UPDATE_PEST_MONITORING_INTERVAL' : 'CROP_V2_ADD_PEST_MONITORING_INTERVAL'
    const entity = { crop: cropKind(crop)?.crop, pestType, growthStageName, pestMonitoringInterval }
    noteChange(this, deed, { _id }, { entity })
    return true
  },

  getMonitoringWindows() {
    this.need('VIEW_INFORMATION_MANAGEMENT', 'VIEW_CROP_V2_INFO_MGMT')
    return monitoringWindows.all().map(({ _id, ...window }) => window)
  },

  addNewPestMonitoringWindow({ newValue }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // Adding works only while the crop has no window, and the update below only once it has one,
    // so neither can do the other's work.
    return !monitoringWindows.get(newValue.cropIdentifier) && keepWindow(this, newValue)
  },

  updatePestMonitoringWindow({ newValue }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    return !!monitoringWindows.get(newValue.cropIdentifier) && keepWindow(this, newValue)
  },
}
