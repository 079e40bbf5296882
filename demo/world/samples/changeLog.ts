/*
 * Writes a sample change log when it is loaded: one entry for each kind of change, then two lists
 * of farm edits of set lengths. The values at the top are shared building blocks, so that old and
 * new sides differ just where a change is meant to show. Every entry goes through one writer,
 * which finds the user by mobile number and derives id and time from the position. Plots, farms,
 * devices and users have to be in their tables before this runs, as they are looked up at once.
 */
import { DAY, HOUR, ago } from '../clock'
import { devicesOf } from '../devices/readings'
import { farms } from '../land/farms'
import { plots } from '../land/plots'
import { addAudit, deeds, type AuditRow, type Change, type ChangeType } from '../people/audits'
import { userByMobile } from '../people/users'
import { plotRecord } from '../plotRecords'

/**
 * The exclamation mark checks nothing at run time: if this plot is not in the table yet, the next
 * line throws and the whole log is lost.
 */
const plot = plots.get('plot-thompson')!
const farm = farms.get(plot.farmId)!
/**
 * Taken once at load time; the entries that use it keep the crop and degree days of that moment.
 */
const whole = plotRecord(plot)
/**
 * The short form in which several entries name their plot and farm; the farm also serves as the
 * parent of a plot.
 */
const names = { plot: { name: plot.name, crop: whole.crop }, farm: { name: farm.name } }
/**
 * Needs at least one device on this plot, otherwise reading the serial number throws.
 */
const device = devicesOf('plot-sonaka')[0]!.deviceSerialNo
/**
 * Gives each upload the same age, three hours, so that only the file name varies.
 */
const upload = (fileName: string) => ({ fileName, uploadedOn: ago(3 * HOUR) })

/**
 * The plots to which something applied before the change; also used alone where an entry needs
 * just a list of plots.
 */
const before = [
  { _id: 'plot-thompson', name: plot.name },
  { _id: 'plot-sonaka', name: 'Sonaka terrace' },
]
/**
 * Keeps the second plot, drops the first and adds a new one, so a comparison with the list before
 * finds one removed, one added and one unchanged.
 */
const after = [before[1], { _id: 'plot-bhagwa', name: 'Bhagwa' }]
/**
 * Shared by the entries for sharing a plot and for applying rules, pest predictions and disease
 * predictions.
 */
const applied = { oldValue: before, newValue: after }

/**
 * Two conditions are joined by one relation, so conditionRelationShip is one shorter than
 * conditions. The entry for the update spreads this and changes the name alone.
 */
const alarm = {
  name: 'Dry ground',
  description: 'Somebody has to open the valve.',
  conditions: [
    { isAvg: true, parameter: 'SOIL_B', operator: 'GREATER_THAN', value: 1000, timePeriod: 1, timeParameter: 'DAY' },
    { parameter: 'TC', operator: 'GREATER_THAN', value: 35, timePeriod: 3, timeParameter: 'HOUR' },
  ],
  conditionRelationShip: ['AND'],
  plotDetails: before,
}
/**
 * A negative span given to ago lies ahead, so the harvest is 40 days away. The edit entry
 * overrides plotSize with 3 on its old side, which leaves the size as the one difference.
 */
const listing = {
  plotName: plot.name,
  plotSize: plot.plotSize,
  latitude: 20.1738,
  longitude: 73.9863,
  crop: { cropName: 'Grape', varietyName: 'Thompson Seedless' },
  harvestDate: ago(-40 * DAY),
}
/**
 * Running at the moment: it began two days ago and ends in twelve.
 */
const announcement = {
  title: 'New: chilling hours',
  startDate: ago(2 * DAY),
  endDate: ago(-12 * DAY),
  modifiedOn: ago(DAY),
  priority: 'HIGH',
}
/**
 * Common to both sides of the drip entries, which add the values that change, such as a dripTime
 * of 2 before and 3 after.
 */
const drip = { cropIdentifier: 'KIRVO_CROP_GRAPE', cropName: 'Grape', createdOn: ago(90 * DAY), updatedOn: ago(DAY) }
/**
 * Spread beside oldValue and newValue, not inside them, since the model itself stays the same.
 */
const model = { name: 'GRAPE_DOWNY_MILDEW', crop: 'GRAPE' }
/**
 * The update entry sets pestMonitoringInterval after the spread, so its 7 replaces the 4.
 */
const interval = { pestType: 'GRAPE_THRIPS', growthStageName: 'FLOWERING', pestMonitoringInterval: 4 }
/**
 * Both sides of the prompt edit share this audience; they differ in cropMode and in the list of
 * crops.
 */
const audience = { customerTypes: ['TRIAL', 'PAID'], languages: ['hi', 'en', 'mr'] }
/**
 * Each category ends where the next begins. A step of 20 gives 0 to 20, 20 to 40, 40 to 60 and 60
 * to 80; a step of 25 stretches the same four to 100, and the update entry goes from the one to
 * the other.
 */
const categories = (step: number) =>
  ['NO_RISK', 'LOW', 'MEDIUM', 'HIGH'].map((riskLevel, at) => ({
    riskLevel,
    thresholdMin: at * step,
    thresholdMax: (at + 1) * step,
  }))

/** A change of every kind, the newest first. */
const changes: Record<ChangeType, Change> = {
  PLOT_EDIT_V2: { oldValue: { name: 'Thompson', plotSize: 3 }, newValue: { name: plot.name, plotSize: plot.plotSize } },
  FARM_ADD: { entity: { name: farm.name, city: 'Nashik', size: farm.size } },
  FARM_EDIT: { oldValue: { name: 'Sahyadri', size: 14 }, newValue: { name: farm.name, size: farm.size } },
  FARM_DELETE: { entity: { name: 'Old orchard', city: 'Nashik' } },
  PLOT_ADD: { entity: whole },
  PLOT_DELETE: { entity: { name: 'Nursery', plotSize: 0.25, cultivationType: 'PROTECTED_CULTIVATION' } },
  PLOT_SHARE: applied,
  PLOT_LAT_LONG_ADDED: {
    entity: {
      plotDetails: names.plot,
      farmDetails: names.farm,
      latitude: whole.latitude,
      longnitude: whole.longnitude,
    },
  },
  PLOT_CROP_ADDED: { entity: { crop: whole.crop, transplantedOn: ago(100 * DAY), gdd: whole.gdd } },
  PLOT_CROP_HARVEST: { entity: { harvestDate: ago(200 * DAY) } },
  PLOT_TOTAL_GDD_UPDATE: { entity: { plotData: names.plot, farmData: names.farm }, oldValue: 720, newValue: 760 },
  ADD_TRANSPLANTATION_DATE: {
    entity: { plot: names.plot, farmName: farm.name, transplantationDate: ago(101 * DAY) },
  },
  UPDATE_TRANSPLANTATION_DATE: {
    entity: {
      plot: names.plot,
      farmName: farm.name,
      oldTransplantationDate: ago(101 * DAY),
      transplantationDate: ago(100 * DAY),
    },
  },
  SOIL_MOISTURE_SENSOR_DEPTH_ADD: { entity: { primary: 8, secondary: 16 } },
  SOIL_MOISTURE_SENSOR_DEPTH_UPDATE: {
    entity: { oldValue: { primary: 8, secondary: 16 }, updatedvalue: { primary: 10, secondary: 20 } },
  },
  RULE_UPDATE: { oldValue: alarm, newValue: { ...alarm, name: 'Dry ground and heat' } },
  RULE_DELETE: { entity: alarm },
  RULE_APPLY: applied,
  PEST_PREDICTION_APPLY: applied,
  DISEASE_PREDICTION_APPLY: applied,
  PEST_DETECTION_APPLY: { newValue: before },
  EXPORT_TRENDS_DATA: { entity: { type: 'trends', fileType: 'xlsx', startDate: ago(9 * DAY), endDate: ago(2 * DAY) } },
  EXPORT_FORECAST_DATA: { entity: { type: 'forecast', fileType: 'pdf', exportType: 'hourly' } },
  USER_DELETE: { entity: { profile: { name: 'Ramesh Jadhav' }, user_role: 'FARM_VIEWER', reason: 'Left the farm' } },
  USER_DELETE_OWN: { entity: { profile: { name: 'Suresh Jadhav' }, user_role: 'FARM_VIEWER' } },
  CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_CHANGE: {
    oldValue: { imageUrl: '/avatars/farmer-1.png' },
    newValue: { imageUrl: '/avatars/farmer-2.png' },
  },
  CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_REMOVE: { oldValue: { imageUrl: '/avatars/farmer-2.png' } },
  FRESH_SELL_ADD: { entity: listing },
  FRESH_SELL_EDIT: { oldValue: { ...listing, plotSize: 3 }, newValue: listing },
  ANNOUNCEMENT_ADD: { entity: announcement, userName: 'Prakash Rao' },
  ANNOUNCEMENT_MODIFY: { newValue: announcement, userName: 'Prakash Rao' },

  DEVICE_DETACH: { entity: { name: 'Sonaka terrace' } },
  DEVICE_UPDATE: {
    oldValue: { dataFrequency: 900, isBillable: true },
    newValue: { dataFrequency: 600, isBillable: false },
  },
  DEVICE_SINGLE_PROPERTY_CHANGE: { type: 'status', oldValue: 'Inactive', newValue: 'Active' },
  BULK_EDIT_DEVICE: { entity: { dataFrequency: 600, status: 'CLAIMABLE' } },
  CREATE_NEW_DEVICE: { entity: { IMEI: device, createdOn: ago(300 * DAY), serialNo: device } },
  CREATE_NEW_DEVICE_BY_BULK_UPLOAD_V2: {
    entity: {
      IMEI: device,
      createdOn: ago(300 * DAY),
      broker: 'broker-1',
      dataFrequency: 600,
      deviceType: 'GSM_NODE4',
      isBillable: false,
      status: 'CLAIMABLE',
      uploadInfo: upload('devices.xlsx'),
    },
  },
  DEVICE_BULK_UPLOAD: { entity: { ...upload('devices.xlsx'), version: 2 } },
  ADD_EXTENDED_WARRANTY: { entity: ago(60 * DAY) },
  EDIT_EXTENDED_WARRANTY: { from: ago(60 * DAY), to: ago(50 * DAY) },
  REMOVE_EXTENDED_WARRANTY: { from: ago(50 * DAY) },
  UPLOAD_CROP_V2_PLANNER: { entity: { createdOn: ago(3 * HOUR), uploadInfo: upload('planner.xlsx') } },
  UPLOAD_CROP_V2_SPRAY_RECOM_FRAMEWORK: { entity: { createdOn: ago(3 * HOUR), uploadInfo: upload('sprays.xlsx') } },
  UPLOAD_SPRAY_RECOM_FRAMEWORK: {
    entity: {
      createdOn: ago(3 * HOUR),
      cropName: 'Grape',
      varietyName: 'Thompson Seedless',
      ageName: 'Above 3 years',
      seasonName: 'October pruning',
      climaticZoneName: 'Western plateau',
      uploadInfo: upload('grape-sprays.xlsx'),
    },
  },
  CROP_V2_IRRIGATION_CUTOFF: {
    entity: {
      flag: 'updated',
      cropIdentifier: 'KIRVO_CROP_GRAPE',
      createdOn: ago(DAY),
      existingData: 0,
      irrigationCutoffValue: 15,
    },
  },
  CROP_V2_IRRIGATION_DRIP_TIME: {
    flag: 'update',
    oldValue: { ...drip, dripTime: 2 },
    newValue: { ...drip, dripTime: 3 },
  },
  CROP_V2_IRRIGATION_DRIP_INFORMATION: {
    flag: 'update',
    oldValue: { ...drip, emitterSpacing: 40, flowRate: 4 },
    newValue: { ...drip, emitterSpacing: 50, flowRate: 4 },
  },
  CROP_V2_IRRIGATION_SOIL_CONTRIBUTION: {
    flag: 'add',
    newValue: {
      soil: 'Black soil',
      createdOn: ago(DAY),
      moistureInformation: [
        { min: 0, max: 10, contribution: 0 },
        { min: 10, max: 20, contribution: 25 },
      ],
    },
  },
  CROP_V2_DRIP_DETAILS_EDIT: { oldValue: { emitterCount: 2 }, newValue: { emitterCount: 4 } },
  CROP_V2_ADD_PEST_MONITORING_INTERVAL: {
    entity: { ...interval, crop: 'Grape', action: 'added', timeAndDate: ago(DAY) },
  },
  CROP_V2_UPDATE_PEST_MONITORING_INTERVAL: { entity: { ...interval, pestMonitoringInterval: 7, cropName: 'Grape' } },
  ADD_PEST_TO_STAGE: { pestList: ['GRAPE_THRIPS', 'GRAPE_MITES'], stage: 'FLOWERING', cropIdentifier: 'GRAPE' },
  REMOVE_PEST_FROM_STAGE: { pestList: ['GRAPE_MITES'], stage: 'FLOWERING', cropIdentifier: 'GRAPE' },
  CROP_V2_PEST_MONITORING_WINDOW: { flag: 'added', newValue: { startWindow: 0, stopWindow: 10, cropName: 'Grape' } },
  CROP_V2_MANUAL_TRIGGER_PEST_MODEL: { flag: 'started', cropDetails: { cropName: 'Grape' } },
  CROP_V2_PEST_RISK_CATEGORY_UPDATE: { oldValue: categories(20), newValue: categories(25) },
  DISEASE_MODEL_CREATION: model,
  DISEASE_PEST_V2_MODEL_SENSORS_UPDATE: {
    ...model,
    changedParams: ['TC', 'HUM'],
    oldValue: { TC: 20, HUM: 80 },
    newValue: { TC: 22, HUM: 85 },
  },
  DISEASE_PEST_V2_MODEL_WEIGHTAGE_UPDATE: {
    ...model,
    changedParams: ['LW'],
    oldValue: { LW: 0.4 },
    newValue: { LW: 0.5 },
  },
  DISEASE_PEST_V2_MODEL_PMI_UPDATE: { ...model, oldValue: 3, newValue: 5 },
  DISEASE_PEST_V2_MODEL_PMI_UPDATEP: { ...model, oldValue: 5, newValue: 4 },
  ADD_HOME_PAGE_PROMPT: { entity: { ...audience, cropMode: 'ALL_CROPS' } },
  EDIT_HOME_PAGE_PROMPT: {
    entity: {
      oldValue: { ...audience, cropMode: 'ALL_CROPS' },
      newValue: { ...audience, cropMode: 'SPECIFIC_CROPS', crops: ['KIRVO_CROP_BOTTLE_GOURD', 'KIRVO_CROP_GRAPE'] },
    },
  },
  MODIFY_CONTEXTUAL_HELP_TOOLTIP: {
    oldValue: { title: 'chilling_help', videos: { en: '/help/chilling' } },
    newValue: { title: 'chilling_help', videos: { en: '/help/chilling-hours' } },
  },
  MODIFY_CONTEXTUAL_HELP_TOOLTIP_STATUS: { id: 'chilling-hours', oldValue: 'OFF', newValue: 'ON' },
  CREATED_NOTIFICATION_COMPOSER: { entity: { name: 'Rain ahead', createdBy: 'Prakash Rao', scheduledAt: ago(-DAY) } },
  UPDATED_NOTIFICATION_COMPOSER: { entity: { name: 'Rain ahead', updatedBy: 'Prakash Rao', scheduledAt: ago(-DAY) } },
}

/**
 * What the changes name when the general choice in objectOf doesn't fit: things that are deleted,
 * and an edit of several devices at once, whose id is a list. A kind that is missing here is no
 * error; it falls through to that choice.
 */
const objects: Partial<Record<ChangeType, AuditRow['auditData']['object']>> = {
  FARM_DELETE: { id: 'farm-old', name: 'Old orchard' },
  PLOT_DELETE: { id: 'plot-nursery', name: 'Nursery', parent: names.farm },
  USER_DELETE: { id: 'user-ramesh', name: 'Ramesh Jadhav' },
  USER_DELETE_OWN: { id: 'user-suresh' },
  RULE_DELETE: { id: 'rule-dry', name: alarm.name },
  BULK_EDIT_DEVICE: { id: [device, devicesOf('plot-thompson')[0]!.deviceSerialNo] },
}

/**
 * Finds what a change is about, from the special case to the general one. The order of the checks
 * matters, because the later ones go by the prefix of the kind alone.
 */
function objectOf(type: ChangeType, internal: boolean): AuditRow['auditData']['object'] {
  const own = objects[type]
  // Comes first so that a deleted farm or plot keeps its own name; by its prefix FARM_DELETE would
  // otherwise be shown as the sample farm, which still exists.
  if (own) return own
  // Internal changes are told apart by the type in deeds, not by the key. Those about a device or
  // a warranty point to the sample device; the others have only their kind as an id.
  if (internal) return deeds[type].type.match(/device|warranty/) ? { id: device, name: device } : { id: type }
  if (type.startsWith('FARM')) return { id: farm._id, name: farm.name }
  // The anchor holds for the whole group, so a kind has to start with one of these words. The .*
  // makes the exception for ADD_TRANSPLANTATION_DATE and UPDATE_TRANSPLANTATION_DATE, where the
  // word comes later.
  if (/^(PLOT|SOIL|.*TRANSPLANTATION|FRESH|EXPORT)/.test(type))
    return { id: plot._id, name: plot.name, parent: names.farm }
  // Whatever is left, such as RULE_APPLY if it is not internal, is named by its kind.
  return { id: type }
}

/**
 * The one way into the log for all entries here; at is the position in its list and counts from 0,
 * the newest.
 */
function write(mobile: string, type: ChangeType, at: number, change: Change, object: AuditRow['auditData']['object']) {
  // The user has to exist already, as the next line reads the customer from it.
  const user = userByMobile(mobile)!
  // Customer, kind and position together keep the ids apart, also among the many FARM_EDIT rows.
  // Entries lie seven hours apart: position 0 is 3 hours old, position 1 is 10, and position 199
  // is 3 + 1393 = 1396, about 58 days.
  const own = { _id: `change-${user.customer}-${type}-${at}`, createdOn: ago((3 + 7 * at) * HOUR) }
  addAudit(user, type, object, change, own)
}

// Object.entries keeps the order in which the keys are written, so moving an entry in changes also
// moves it in time. Internal and other changes share one count, which leaves gaps of more than
// seven hours in each user's log.
for (const [at, [type, change]] of Object.entries(changes).entries()) {
  // Asks whether the key is there, not what it holds: a deed with internal set to false would
  // count as internal too.
  const internal = 'internal' in deeds[type as ChangeType]
  // Internal changes are written by a different user from the rest, so they carry that user's
  // customer in their ids.
  write(internal ? '9000000031' : '9000000001', type as ChangeType, at, change, objectOf(type as ChangeType, internal))
}

/** A list that ends with a full page, and a long one. */
for (const [mobile, length] of [
  ['9000000012', 10],
  ['9000000006', 200],
] as const) {
  // All farms of the user's customer. There has to be at least one: with none, the remainder below
  // is NaN and taking the row apart throws.
  const own = farms.find(({ customer }) => customer === userByMobile(mobile)!.customer)
  for (let at = 0; at < length; at++) {
    // Goes round the farms when the list is longer than they are: with 3 farms, position 7 edits
    // the one at 7 % 3 = 1.
    const { _id, name, size } = own[at % own.length]!
    // The old size runs through 0 to 6 and starts again, so position 9 shows 2, while the new size
    // is the one the farm has now.
    write(mobile, 'FARM_EDIT', at, { oldValue: { size: at % 7 }, newValue: { size } }, { id: _id, name })
  }
}
