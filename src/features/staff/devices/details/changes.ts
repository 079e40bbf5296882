/*
 * Turns the recorded change of a device into a table for display. The type of the change decides
 * the path: an update compares two states and keeps the keys that differ, creations and bulk edits
 * list what was written, and other types give no table. Both paths share one helper for values.
 */
import { plainText } from '@/format'
import type { DeviceChangeVector } from '../backend'

type Row = string[]

/** A change as a table, or as lines when it concerns a single property. */
interface ChangeTable {
  heads: Row
  rows: Row[]
}

/**
 * Both true and 'Billable' give the same text, so going from one to the other doesn't count as a
 * change.
 */
const valueText = (key: string, value: unknown) =>
  key === 'isBillable' ? (value === true || value === 'Billable' ? 'Billable' : 'Not Billable') : plainText(value)

/** The order of sensors says nothing. */
function differs(key: string, before: unknown, after: unknown) {
  if (key !== 'sensors' || !Array.isArray(before) || !Array.isArray(after))
    return valueText(key, before) !== valueText(key, after)
  // With equal lengths, one new code is enough: ['TC', 'LW'] differs from ['TC', 'HUM'], ['HUM',
  // 'TC'] doesn't.
  return before.length !== after.length || after.some((code) => !before.includes(code))
}

const asRecord = (value: unknown) => (value && typeof value === 'object' ? (value as Record<string, unknown>) : {})

/** What differs between two states of a device. */
function updated({ oldValue, newValue }: { oldValue?: unknown; newValue?: unknown }): ChangeTable {
  const [before, after] = [asRecord(oldValue), asRecord(newValue)]
  // Only keys of the new state are compared, so a key it leaves out gets no row.
  const keys = Object.keys(after).filter((key) => differs(key, before[key], after[key]))
  return {
    heads: ['Key', 'Old Value', 'Updated Value'],
    rows: keys.map((key) => [key, valueText(key, before[key]), valueText(key, after[key])]),
  }
}

const written = (entity: unknown): ChangeTable => ({
  heads: ['Key', 'Value'],
  rows: Object.entries(asRecord(entity)).map(([key, value]) =>
    key === 'uploadInfo' ? ['fileName', plainText(asRecord(value).fileName)] : [key, valueText(key, value)],
  ),
})

export function changeTable({ type, changeVector = {} }: DeviceChangeVector): ChangeTable | undefined {
  if (type === 'DEVICE_UPDATE') return updated(changeVector)
  const isWritten = ['CREATE_NEW_DEVICE', 'CREATE_NEW_DEVICE_BY_BULK_UPLOAD_V2', 'BULK_EDIT_DEVICE'].includes(type)
  return isWritten ? written(changeVector.entity) : undefined
}
