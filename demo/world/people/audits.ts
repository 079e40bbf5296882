import { randomUUID } from 'node:crypto'
import EJSON from 'ejson'
import type { Caller } from '../../protocol/caller'
import { farms } from '../land/farms'
import { Table } from '../table'

/** What happened to what, by the type of the change. The words end text keys that begin with "page_audit_". */
const deeds = {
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
  DEVICE_DETACH: { verb: 'detached', type: 'device', internal: true },
  DEVICE_UPDATE: { verb: 'device_update', type: 'device', internal: true },
  DEVICE_SINGLE_PROPERTY_CHANGE: { verb: 'device_status_change', type: 'device', internal: true },
  BULK_EDIT_DEVICE: { verb: 'device_update', type: 'device', internal: true },
  CREATE_NEW_DEVICE: { verb: 'added', type: 'device', internal: true },
  CREATE_NEW_DEVICE_BY_BULK_UPLOAD_V2: { verb: 'added', type: 'device', internal: true },
} satisfies Record<string, { verb: string; type: string; internal?: boolean }>

export type ChangeType = keyof typeof deeds

/** A record as it was added, deleted or acted on, or what was before and what is after. */
export type Change = { entity: unknown } | { type?: string; oldValue?: unknown; newValue?: unknown; entity?: unknown }

export interface AuditRow {
  _id: string
  createdOn: Date
  customer: string | undefined
  /** Only staff see it. */
  internal: boolean
  auditData: {
    actor: { id: string; name?: string; profileImage?: string }
    action: { verb: string; type: string; perfomed: { changeVector: { id: string } } }
    object: {
      /** Several devices can change at once. */
      id: string | string[]
      name?: string
      oldValue?: unknown
      newValue?: unknown
      parent?: { name: string }
    }
  }
  details: { type: ChangeType; changeVector: Change }
}

export const audits = new Table<AuditRow>('audits')

interface Changed {
  _id: string | string[]
  name?: string
  farmId?: string
  customer?: string
  /** Of a device, a single property: its own word, before and after. */
  single?: { verb: string; oldValue: unknown; newValue: unknown }
}

/** Notes who changed what; the customer to whom it belongs finds it in their log. */
export function noteChange(caller: Pick<Caller, 'signedIn'>, type: ChangeType, object: Changed, change: Change) {
  const { _id: actor, profile, customer } = caller.signedIn()
  const { internal = false, ...deed }: { verb: string; type: string; internal?: boolean } = deeds[type]
  const { verb = deed.verb, ...values } = object.single ?? {}
  const _id = randomUUID()
  const farm = farms.get(object.farmId)
  audits.insert({
    _id,
    createdOn: new Date(),
    customer: object.customer ?? customer,
    internal,
    auditData: {
      actor: { id: actor, name: profile?.name, profileImage: profile?.imageUrl },
      action: { ...deed, verb, perfomed: { changeVector: { id: _id } } },
      object: { id: object._id, name: object.name, ...values, ...(farm && { parent: { name: farm.name } }) },
    },
    details: { type, changeVector: EJSON.clone(change) },
  })
}

/** The fields that an edit changes, before and after. */
export function difference<T extends object>(before: T, edit: Partial<T>): Change {
  const changed = (Object.keys(edit) as (keyof T)[]).filter((name) => !EJSON.equals(before[name], edit[name]))
  const of = (row: Partial<T>) => Object.fromEntries(changed.map((name) => [name, row[name]]))
  return { oldValue: of(before), newValue: of(edit) }
}
