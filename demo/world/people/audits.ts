/*
 * Keeps the log of who changed what, and decides who may read an entry. A change normally enters
 * through `noteChange`, which shapes the changed thing and passes it to `addAudit`; that one takes
 * the words and the internal mark from `deeds` and inserts the row. For edits, `difference` yields
 * the change to hand over. On the way out, `isInLogOf` tells whether an entry belongs in a
 * customer's log, and `mayReadChange` adds the permissions of the reader.
 */
import { randomUUID } from 'node:crypto'
import type { User } from '../../../src/backend/records'
import { sameValue, snapshot } from '../../../src/backend/wireValues'
import type { Caller } from '../../protocol/caller'
import { farms } from '../land/farms'
import { Table } from '../table'
import { customers } from './customers'

/** What happened to what, by the type of the change. The words end text keys that begin with "page_audit_". */
export const deeds = {
  FARM_ADD: { verb: 'added', type: 'farm' },
  FARM_EDIT: { verb: 'edited', type: 'farm' },
  FARM_DELETE: { verb: 'deleted', type: 'farm' },
  PLOT_ADD: { verb: 'added', type: 'plot' },
  PLOT_EDIT_V2: { verb: 'edited', type: 'plot' },
  PLOT_DELETE: { verb: 'deleted', type: 'plot' },
  PLOT_SHARE: { verb: 'shared', type: 'plot' },
  PLOT_LAT_LONG_ADDED: { verb: 'added', type: 'location' },
  PLOT_CROP_ADDED: { verb: 'added', type: 'crop' },
  PLOT_CROP_HARVEST: { verb: 'ended', type: 'season' },
  PLOT_TOTAL_GDD_UPDATE: { verb: 'updated', type: 'gdd' },
  ADD_TRANSPLANTATION_DATE: { verb: 'added', type: 'transplantation_date' },
  UPDATE_TRANSPLANTATION_DATE: { verb: 'updated', type: 'transplantation_date' },
  SOIL_MOISTURE_SENSOR_DEPTH_ADD: { verb: 'added', type: 'sensor_depth' },
  SOIL_MOISTURE_SENSOR_DEPTH_UPDATE: { verb: 'updated', type: 'sensor_depth' },
  EXPORT_FORECAST_DATA: { verb: 'exported', type: 'forecast' },
  EXPORT_TRENDS_DATA: { verb: 'exported', type: 'trends' },
  USER_DELETE: { verb: 'deleted', type: 'user' },
  USER_DELETE_OWN: { verb: 'deleted', type: 'own_account' },
  RULE_UPDATE: { verb: 'edited', type: 'alarm' },
  RULE_DELETE: { verb: 'deleted', type: 'alarm' },
  RULE_APPLY: { verb: 'applied', type: 'alarm' },
  PEST_PREDICTION_APPLY: { verb: 'applied', type: 'pest_prediction' },
  DISEASE_PREDICTION_APPLY: { verb: 'applied', type: 'disease_prediction' },
  PEST_DETECTION_APPLY: { verb: 'applied', type: 'pest_detection' },
  CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_CHANGE: { verb: 'changed', type: 'company_logo' },
  CUSTOMER_ACCOUNT_CO_BRANDING_LOGO_REMOVE: { verb: 'removed', type: 'company_logo' },
  FRESH_SELL_ADD: { verb: 'added', type: 'listing' },
  FRESH_SELL_EDIT: { verb: 'edited', type: 'listing' },
  ANNOUNCEMENT_ADD: { verb: 'added', type: 'announcement', internal: true },
  ANNOUNCEMENT_MODIFY: { verb: 'edited', type: 'announcement', internal: true },
  DEVICE_DETACH: { verb: 'detached', type: 'device', internal: true },
  DEVICE_UPDATE: { verb: 'device_update', type: 'device', internal: true },
  DEVICE_SINGLE_PROPERTY_CHANGE: { verb: 'device_status_change', type: 'device', internal: true },
  BULK_EDIT_DEVICE: { verb: 'device_update', type: 'device', internal: true },
  CREATE_NEW_DEVICE: { verb: 'added', type: 'device', internal: true },
  CREATE_NEW_DEVICE_BY_BULK_UPLOAD_V2: { verb: 'added', type: 'device', internal: true },
  DEVICE_BULK_UPLOAD: { verb: 'uploaded', type: 'device_file', internal: true },
  ADD_EXTENDED_WARRANTY: { verb: 'added', type: 'extended_warranty', internal: true },
  EDIT_EXTENDED_WARRANTY: { verb: 'edited', type: 'extended_warranty', internal: true },
  REMOVE_EXTENDED_WARRANTY: { verb: 'removed', type: 'extended_warranty', internal: true },
  UPLOAD_CROP_V2_PLANNER: { verb: 'uploaded', type: 'planner', internal: true },
  UPLOAD_CROP_V2_SPRAY_RECOM_FRAMEWORK: { verb: 'uploaded', type: 'spray_recommendations', internal: true },
  UPLOAD_SPRAY_RECOM_FRAMEWORK: { verb: 'uploaded', type: 'spray_recommendations', internal: true },
  CROP_V2_IRRIGATION_CUTOFF: { verb: 'updated', type: 'irrigation_cutoff', internal: true },
  CROP_V2_IRRIGATION_DRIP_TIME: { verb: 'updated', type: 'drip_time', internal: true },
  CROP_V2_IRRIGATION_DRIP_INFORMATION: { verb: 'updated', type: 'drip_information', internal: true },
  CROP_V2_IRRIGATION_SOIL_CONTRIBUTION: { verb: 'updated', type: 'soil_contribution', internal: true },
  CROP_V2_DRIP_DETAILS_EDIT: { verb: 'edited', type: 'drip_details', internal: true },
  CROP_V2_ADD_PEST_MONITORING_INTERVAL: { verb: 'added', type: 'monitoring_interval', internal: true },
  CROP_V2_UPDATE_PEST_MONITORING_INTERVAL: { verb: 'updated', type: 'monitoring_interval', internal: true },
  ADD_PEST_TO_STAGE: { verb: 'added', type: 'stage_models', internal: true },
  REMOVE_PEST_FROM_STAGE: { verb: 'removed', type: 'stage_models', internal: true },
  CROP_V2_PEST_MONITORING_WINDOW: { verb: 'updated', type: 'monitoring_window', internal: true },
  CROP_V2_MANUAL_TRIGGER_PEST_MODEL: { verb: 'triggered', type: 'pest_model', internal: true },
  CROP_V2_PEST_RISK_CATEGORY_UPDATE: { verb: 'updated', type: 'risk_categories', internal: true },
  DISEASE_MODEL_CREATION: { verb: 'added', type: 'disease_pest_model', internal: true },
  DISEASE_PEST_V2_MODEL_SENSORS_UPDATE: { verb: 'updated', type: 'sensor_thresholds', internal: true },
  DISEASE_PEST_V2_MODEL_WEIGHTAGE_UPDATE: { verb: 'updated', type: 'sensor_weightages', internal: true },
  DISEASE_PEST_V2_MODEL_PMI_UPDATE: { verb: 'updated', type: 'monitoring_interval', internal: true },
  DISEASE_PEST_V2_MODEL_PMI_UPDATEP: { verb: 'updated', type: 'monitoring_interval', internal: true },
  ADD_HOME_PAGE_PROMPT: { verb: 'added', type: 'home_page_prompt', internal: true },
  EDIT_HOME_PAGE_PROMPT: { verb: 'edited', type: 'home_page_prompt', internal: true },
  MODIFY_CONTEXTUAL_HELP_TOOLTIP: { verb: 'edited', type: 'help_tooltip', internal: true },
  MODIFY_CONTEXTUAL_HELP_TOOLTIP_STATUS: { verb: 'updated', type: 'help_tooltip_status', internal: true },
  CREATED_NOTIFICATION_COMPOSER: { verb: 'added', type: 'push_notification', internal: true },
  UPDATED_NOTIFICATION_COMPOSER: { verb: 'edited', type: 'push_notification', internal: true },
} satisfies Record<string, { verb: string; type: string; internal?: boolean }>

/**
 * Because `deeds` is checked with `satisfies` and not annotated as a record, its keys stay literal
 * here. A new kind of change needs an entry there, and a misspelt type fails to compile.
 */
export type ChangeType = keyof typeof deeds

/** A record as it was added, deleted or acted on, or what was before and what is after. */
export type Change = Record<string, unknown>

/**
 * The internal mark and the words are copied into the row when it is written, so a later edit of
 * `deeds` does not reword rows that exist.
 */
export interface AuditRow {
  _id: string
  createdOn: Date
  customer: string | undefined
  /** Only staff see it. */
  internal: boolean
  auditData: {
    actor: { id: string; name?: string; profileImage?: string }
    /**
     * The `changeVector` here carries only an id, which `addAudit` sets to the row's own `_id`.
     * The change itself lies in `details`.
     */
    action: { verb: string; type: string; perfomed: { changeVector: { id: string } } }
    object: {
      /** Several devices can change at once. */
      id: string | string[]
      name?: string
      /** Stands before the name. */
      verb?: string
      /**
       * From `noteChange` these two come only with a device's single property; other edits keep
       * before and after in `details.changeVector`.
       */
      oldValue?: unknown
      newValue?: unknown
      parent?: { name: string }
    }
  }
  details: { type: ChangeType; changeVector: Change }
}

export const audits = new Table<AuditRow>('audits')

/** "Edited plot Thompson", but "ended season – Thompson". */
const isOn = (type: ChangeType) =>
  /^(farm|plot|user|alarm|device)$/.test(deeds[type].type) ? undefined : { verb: '–' }

/** All that only staff see, but for what they do to the devices of one customer. */
const isForAll = ({ internal, auditData }: AuditRow) => internal && !/device|warranty/.test(auditData.action.type)

/** What staff change for all growers stands in the internal log of each customer, whichever they had chosen. */
export const isInLogOf = (reader: string | undefined, entry: AuditRow) =>
  !!reader &&
  (entry.customer === reader ||
    isForAll(entry) ||
    (entry.internal && customers.get(entry.customer)?.type === 'SUPPORT'))

/** Devices have a log of their own, for those who look after them; all else is for the people of the customer. */
export function mayReadChange(caller: Pick<Caller, 'signedIn' | 'may'>, entry: AuditRow) {
  const user = caller.signedIn()
  // This comes before the customer is compared, so the device log needs neither `VIEW_AUDIT` nor a
  // matching customer. Only the exact type `device` counts: a `device_file` or an
  // `extended_warranty` goes on to the checks below.
  if (entry.auditData.action.type === 'device' && caller.may('VIEW_DEVICE_DATA')) return true
  const isOwn = isInLogOf(user.customer, entry)
  // An internal entry needs both permissions: with `VIEW_AUDIT` alone somebody reads PLOT_ADD but
  // not UPLOAD_CROP_V2_PLANNER.
  return isOwn && caller.may('VIEW_AUDIT') && (!entry.internal || caller.may('VIEW_INTERNAL_AUDITS'))
}

/**
 * Whole records may be passed as this, since `noteChange` picks out these fields and drops the
 * rest.
 */
interface Changed {
  _id: string | string[]
  name?: string
  farmId?: string
  /**
   * Whose log the entry goes to; when left out, it is that of the customer whom the caller is
   * with.
   */
  customer?: string
  /** Of a device, a single property: its own word, before and after. */
  single?: { verb: string; oldValue: unknown; newValue: unknown }
}

type AuditObject = AuditRow['auditData']['object']
/**
 * An `_id` and `createdOn` given here allow entries with a fixed id or a past date. The `verb`
 * replaces the one from `deeds`.
 */
type Own = Partial<Pick<AuditRow, '_id' | 'createdOn' | 'customer'>> & { verb?: string }

/** Puts a change into the log, as of now and of the user's customer unless `own` knows better. */
export function addAudit(by: User, type: ChangeType, object: AuditObject, changeVector: Change, own: Own = {}) {
  // Taking `internal` out leaves only verb and type in `deed`, which is spread into the action
  // below. The wider type is needed because many entries have no `internal` at all.
  const { internal = false, ...deed }: { verb: string; type: string; internal?: boolean } = deeds[type]
  // Defaults step in for undefined only, so `noteChange` can pass on a customer or verb that it
  // was not given. The id is settled before the insert because the row holds it twice.
  const { _id = randomUUID(), createdOn = new Date(), customer = by.customer, verb = deed.verb } = own
  // The dash is added only to an object with a name: PLOT_CROP_HARVEST has the type `season` and
  // gets it, PLOT_EDIT_V2 has the type `plot` and does not.
  audits.insert({
    _id,
    createdOn,
    customer,
    internal,
    auditData: {
      actor: { id: by._id, name: by.profile?.name, profileImage: by.profile?.imageUrl },
      action: { ...deed, verb, perfomed: { changeVector: { id: _id } } },
      object: { ...object, ...(object.name && isOn(type)) },
    },
    details: { type, changeVector },
  })
}

/** Notes who changed what; the customer to whom it belongs finds it in their log. */
export function noteChange(caller: Pick<Caller, 'signedIn'>, type: ChangeType, object: Changed, change: Change) {
  // The property's own word is split from its values: the verb goes to the action, while the old
  // and new value go into the object. Without `single` the empty default leaves the verb undefined
  // and adds no values.
  const { _id: id, name, farmId, customer, single: { verb, ...values } = {} } = object
  // The farm's name is copied into the entry, so renaming the farm later leaves the entry as it
  // was. Without a farm there is no `parent`.
  const farm = farms.get(farmId)
  const changed = { id, name, ...values, ...(farm && { parent: { name: farm.name } }) }
  addAudit(caller.signedIn(), type, changed, snapshot(change) as Change, { customer, verb })
}

/** The fields that an edit changes, before and after. */
export function difference<T extends object>(before: T, edit: Partial<T>): Change {
  // Call this before the edit is applied to `before`, or both sides are equal and nothing is
  // found. Only fields named in `edit` are compared: from `{ name: 'A', area: 2 }` and the edit `{
  // name: 'B', area: 2 }` just `name` remains.
  const changed = (Object.keys(edit) as (keyof T)[]).filter((name) => !sameValue(before[name], edit[name]))
  const of = (row: Partial<T>) => Object.fromEntries(changed.map((name) => [name, row[name]]))
  // Both sides hold the same keys. An edit that changes nothing gives two empty objects, not
  // undefined, so a caller who wants no entry then has to look inside.
  return { oldValue: of(before), newValue: of(edit) }
}
