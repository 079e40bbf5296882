/*
 * Maps the type of an audit change to the view that tells it, and runs that view. detailsOf looks
 * up the type, hands the view the unpacked change and the subject, and returns the blocks that
 * came out. Several types share one view when they read the same, such as the applied ones. The
 * table is the default of a parameter, so a caller with other wording can pass its own and keep
 * the same lookup.
 */
import * as account from './accountKinds'
import { record, type Block, type Subject, type View } from './blocks'
import * as device from './deviceKinds'
import * as farm from './farmKinds'
import * as irrigation from './irrigationKinds'
import * as message from './messageKinds'
import * as model from './modelKinds'

/** How each kind of change is told in full: a new kind is a line here. */
export const kinds: Readonly<Record<string, View>> = {
  USER_DELETE: account.userDeleted,
  USER_DELETE_OWN: account.userDeleted,
  FARM_ADD: farm.farmAdded,
  FARM_EDIT: farm.fieldsEdited,
  FARM_DELETE: farm.farmDeleted,
  PLOT_ADD: farm.plotAddedOrDeleted,
  PLOT_DELETE: farm.plotAddedOrDeleted,
  PLOT_EDIT_V2: farm.fieldsEdited,
  PLOT_LAT_LONG_ADDED: farm.plotPlaced,
  PLOT_CROP_ADDED: farm.cropAdded,
  PLOT_CROP_HARVEST: farm.seasonEnded,
  PLOT_TOTAL_GDD_UPDATE: farm.degreeDaysUpdated,
  PLOT_SHARE: account.applied,
  ADD_TRANSPLANTATION_DATE: farm.transplanted,
  UPDATE_TRANSPLANTATION_DATE: farm.transplanted,
  SOIL_MOISTURE_SENSOR_DEPTH_ADD: farm.depthsAdded,
  SOIL_MOISTURE_SENSOR_DEPTH_UPDATE: farm.depthsUpdated,
  RULE_UPDATE: account.ruleUpdated,
  RULE_DELETE: account.ruleDeleted,
  RULE_APPLY: account.applied,
  PEST_PREDICTION_APPLY: account.applied,
  DISEASE_PREDICTION_APPLY: account.applied,
  PEST_DETECTION_APPLY: account.applied,
  EXPORT_TRENDS_DATA: account.exported,
  EXPORT_FORECAST_DATA: account.exported,
  CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_CHANGE: account.logoChanged,
  CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_REMOVE: account.logoRemoved,
  FRESH_SELL_ADD: account.produceOffered,
  FRESH_SELL_EDIT: account.produceEdited,
  ANNOUNCEMENT_ADD: account.announcementAdded,
  ANNOUNCEMENT_MODIFY: account.announcementModified,

  DEVICE_BULK_UPLOAD: device.devicesUploaded,
  CREATE_NEW_DEVICE: device.deviceCreated,
  CREATE_NEW_DEVICE_BY_BULK_UPLOAD_V2: device.deviceCreatedFromFile,
  BULK_EDIT_DEVICE: device.devicesEdited,
  DEVICE_SINGLE_PROPERTY_CHANGE: device.devicePropertyChanged,
  DEVICE_UPDATE: device.deviceUpdated,
  DEVICE_DETACH: device.deviceDetached,
  ADD_EXTENDED_WARRANTY: device.warrantyAdded,
  EDIT_EXTENDED_WARRANTY: device.warrantyEdited,
  REMOVE_EXTENDED_WARRANTY: device.warrantyRemoved,

  UPLOAD_CROP_V2_PLANNER: irrigation.frameworkUploaded,
  UPLOAD_CROP_V2_SPRAY_RECOM_FRAMEWORK: irrigation.frameworkUploaded,
  UPLOAD_SPRAY_RECOM_FRAMEWORK: irrigation.spraysUploaded,
  CROP_V2_IRRIGATION_CUTOFF: irrigation.cutOffChanged,
  CROP_V2_IRRIGATION_DRIP_TIME: irrigation.dripTimeChanged,
  CROP_V2_IRRIGATION_DRIP_INFORMATION: irrigation.dripInformationChanged,
  CROP_V2_IRRIGATION_SOIL_CONTRIBUTION: irrigation.soilContributionChanged,
  CROP_V2_DRIP_DETAILS_EDIT: irrigation.dripDetailsEdited,

  CROP_V2_ADD_PEST_MONITORING_INTERVAL: model.intervalAdded,
  CROP_V2_UPDATE_PEST_MONITORING_INTERVAL: model.intervalUpdated,
  ADD_PEST_TO_STAGE: model.modelsAddedToStage,
  REMOVE_PEST_FROM_STAGE: model.modelsRemovedFromStage,
  CROP_V2_PEST_MONITORING_WINDOW: model.windowChanged,
  CROP_V2_MANUAL_TRIGGER_PEST_MODEL: model.modelTriggered,
  CROP_V2_PEST_RISK_CATEGORY_UPDATE: model.riskCategoriesUpdated,
  DISEASE_MODEL_CREATION: model.modelCreated,
  DISEASE_PEST_V2_MODEL_SENSORS_UPDATE: model.thresholdsUpdated,
  DISEASE_PEST_V2_MODEL_WEIGHTAGE_UPDATE: model.weightagesUpdated,
  DISEASE_PEST_V2_MODEL_PMI_UPDATE: model.modelIntervalUpdated,
  DISEASE_PEST_V2_MODEL_PMI_UPDATEP: model.modelIntervalUpdated,

  ADD_HOME_PAGE_PROMPT: message.promptAdded,
  EDIT_HOME_PAGE_PROMPT: message.promptEdited,
  MODIFY_CONTEXTUAL_HELP_TOOLTIP: message.tooltipModified,
  MODIFY_CONTEXTUAL_HELP_TOOLTIP_STATUS: message.tooltipSwitched,
  CREATED_NOTIFICATION_COMPOSER: account.messageComposed,
  UPDATED_NOTIFICATION_COMPOSER: account.messageComposed,
}

/** The details of a change; none of a kind that is newer than the app. */
export function detailsOf(type: string | undefined, change: unknown, subject: Subject, views = kinds): Block[] {
  // The type comes with the data, so only the table's own keys count. A plain index with
  // 'constructor' or 'toString' would find a function inherited from Object and call it as a view.
  // A missing or empty type ends here as well, as undefined.
  const view = type && Object.hasOwn(views, type) ? views[type] : undefined
  // Without a view the result is an empty list, never undefined, so callers can map over it
  // directly. Views may leave a gap where an optional block does not apply; the filter takes these
  // out, and callers may then read block properties without a check. It removes undefined alone,
  // so a view must not mark a gap with null or false. Errors thrown inside a view are not caught
  // here and reach the caller.
  return (view?.(record(change), subject) ?? []).filter((block) => block !== undefined)
}
