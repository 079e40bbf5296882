/*
 * Builds the details of audit entries about devices: upload, creation, edits, detaching and
 * warranty. What changed is read from the change, while the person and the device come from the
 * `Subject` passed as second argument. The rows are made with `fact`, which keeps them when a
 * value is missing, so each kind of entry has the same rows every time, apart from the table of
 * `deviceUpdated`.
 */
import { plainText } from '@/format'
import { t } from '@/texts'
import {
  OLD_AND_UPDATED,
  fact,
  fieldRows,
  heading,
  lines,
  list,
  record,
  sentence,
  shortDay,
  strong,
  table,
  time,
  type Subject,
  type Values,
  type View,
} from './blocks'

/**
 * Returns bare rows, to be spread into a block. The argument has to be an object already, as
 * `record` gives it, since destructuring undefined would throw.
 */
export const uploadLines = ({ fileName, uploadedOn }: Values) => [
  fact('audit_page__modal_file_name', fileName),
  fact('audit_page__modal_uploaded_on', uploadedOn, time),
]

export const devicesUploaded: View = ({ entity }) => {
  const file = record(entity)
  return [
    lines(
      fact('audit_page__modal_file_name', file.fileName),
      fact('audit_page__modal_uploaded_on_of_devices', file.uploadedOn, time),
      fact('audit_page__modal_uploader_version', file.version),
    ),
  ]
}

export const deviceCreated: View = ({ entity }) => {
  const { IMEI, createdOn, serialNo } = record(entity)
  return [
    lines(
      fact('audit_page__modal_imei', IMEI),
      fact('audit_page__modal_created_on', createdOn, time),
      fact('audit_page__modal_serial_no', serialNo),
    ),
  ]
}

export const deviceCreatedFromFile: View = ({ entity }) => {
  // A missing `uploadInfo` becomes an empty object through `record`, so the second block still has
  // its heading and both rows.
  const device = record(entity)
  return [
    lines(
      fact('audit_page__modal_imei', device.IMEI),
      fact('audit_page__modal_created_on', device.createdOn, time),
      fact('audit_page__modal_broker', device.broker),
      fact('audit_page__modal_datafrequency', device.dataFrequency),
      fact('audit_page__modal_devicetype', device.deviceType),
      fact('audit_page__modal_hardwareversion', device.hardwareVersion),
      fact('audit_page__modal_initialcreditsAttached', device.initialCreditsAttached),
      fact('audit_page__modal_isbillable', device.isBillable),
      fact('audit_page__modal_networkprovider', device.networkProvider),
      fact('audit_page__modal_simnumber', device.simNumber),
      fact('audit_page__modal_status_of_device', device.status),
    ),
    heading('audit_page__modal_upload_info'),
    lines(...uploadLines(record(device.uploadInfo))),
  ]
}

/**
 * One entry covers several devices: `id` has to be an array here, because `list` turns anything
 * else into no entries. ['A1', 'B2'] is written as one value with commas between.
 */
export const devicesEdited: View = ({ entity }, { id }) => {
  const { dataFrequency, status } = record(entity)
  return [
    lines(
      fact('audit_page__modal_device_serial_numbers', list(id).map(plainText).join(',  ')),
      fact('audit_page__modal_data_frequency', dataFrequency),
      fact('audit_page__modal_status', status),
    ),
  ]
}

/**
 * The entry concerns a single property, named by `type`, so the old and new values are written
 * directly instead of being matched field by field as in `deviceUpdated`.
 */
export const devicePropertyChanged: View = ({ type, oldValue, newValue }, { id }) => [
  lines(fact('audit_page__modal_device_serial_number', id)),
  sentence(t('audit_page__modal_data_point'), '-', plainText(type)),
  lines(fact('audit_page__modal_old_value', oldValue), fact('audit_page__modal_updated_value', newValue)),
]

/**
 * The rows follow the fields of `newValue`; a field found only in the old value gets none. From {
 * status: 'A' } to { status: 'B', broker: '' } come the rows status, A, B and broker, --, --.
 * Without an old value only the heads of the table remain.
 */
export const deviceUpdated: View = ({ oldValue, newValue }, { id }) => [
  lines(fact('audit_page__modal_device_serial_number', id)),
  table(OLD_AND_UPDATED, oldValue ? fieldRows(oldValue, newValue, '--') : []),
]

export const deviceDetached: View = ({ entity }, { id }) => [
  lines(fact('audit_page__modal_device_serial_number', id), fact('audit_page__modal_plot_name', record(entity).name)),
]

export const userLine = ({ actor }: Subject) => fact('audit_page__modal_user_name', actor)

/** Here the entity is the day itself. */
export const warrantyAdded: View = ({ entity }, subject) => [
  lines(
    userLine(subject),
    fact('audit_page__modal_device', subject.id),
    fact('audit_page__modal_warranty_start_date', entity, shortDay),
  ),
]

/**
 * `from` and `to` lie on the change itself, not under `entity`. The sentence is put together in
 * this order from translated pieces, with the actor and the dates strong.
 */
export const warrantyEdited: View = ({ from, to }, subject) => [
  lines(userLine(subject), fact('audit_page__modal_device', subject.id)),
  sentence(
    strong(subject.actor),
    t('audit_page__modal_changed_warranty_start_date_from'),
    strong(shortDay(from)),
    t('audit_page__modal_to'),
    strong(shortDay(to)),
  ),
]

/**
 * There is no new date after a removal, so only `from`, the start that applied until then, is
 * told.
 */
export const warrantyRemoved: View = ({ from }, subject) => [
  lines(userLine(subject), fact('audit_page__modal_device', subject.id)),
  sentence(
    strong(subject.actor),
    t('audit_page__modal_removed_warranty_which_used_to_start_on'),
    strong(shortDay(from)),
  ),
]
