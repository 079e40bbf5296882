import EJSON from 'ejson'
import { toRaw } from 'vue'

/** Id of a record that the backend's database made. Its fields are plain, so that a reactive proxy of it works. */
export class ObjectId {
  readonly str: string
  readonly _str: string

  constructor(hex: string) {
    this.str = this._str = hex.toLowerCase()
  }

  typeName() {
    return 'oid'
  }
  toJSONValue() {
    return this.str
  }
  toJSON() {
    return this.str
  }
  toString() {
    return this.str
  }
  clone() {
    return new ObjectId(this.str)
  }
  equals(other: unknown) {
    return other instanceof ObjectId && other.str === this.str
  }
}

EJSON.addType('oid', (hex: string) => new ObjectId(hex))

/** A copy without reactive proxies, at any level: dates and binary values don't work through them. */
export function snapshot(value: unknown): unknown {
  const raw = toRaw(value)
  if (Array.isArray(raw)) return raw.map((item) => snapshot(item) ?? null)
  if (typeof raw !== 'object' || !raw) return raw
  const prototype = Object.getPrototypeOf(raw)
  if (prototype !== Object.prototype && prototype !== null) return raw
  const fields = Object.entries(raw).filter(([, field]) => field !== undefined)
  return Object.fromEntries(fields.map(([key, field]) => [key, snapshot(field)]))
}

export const encode = (value: unknown) => JSON.stringify(EJSON.toJSONValue(snapshot(value)))

/** The one field whose null says something: this plot has a rain figure of its own, and nobody knows it yet. */
const UNKNOWN_RAIN = 'chance_of_rain_derived'

/** In place, and dates by hand: half a year of readings is read between two taps. */
function revive(value: unknown, keepsNulls: boolean): unknown {
  if (value === null && !keepsNulls) return undefined
  if (typeof value !== 'object' || !value) return value
  if (Array.isArray(value)) {
    let length = 0
    for (const item of value) if (item !== null || keepsNulls) value[length++] = revive(item, keepsNulls)
    value.length = length
    return value
  }
  const record = value as Record<string, unknown>
  if (typeof record.$date === 'number') return new Date(record.$date)
  for (const key in record) {
    if (key.startsWith('$')) return EJSON.fromJSONValue(record)
    record[key] = revive(record[key], keepsNulls || key === UNKNOWN_RAIN)
  }
  return record
}

/** Raw messages of devices are shown as they are. */
const RAW = 'DeviceTelemetry'

/**
 * Databases write null for what has no value: to the app it is missing. Its key stays, and a list loses it. Not so with
 * what a call is given, where places count.
 */
export function decode(text: string): unknown {
  const value = JSON.parse(text)
  try {
    return revive(value, Array.isArray(value?.params) || value?.collection === RAW)
  } catch {
    // A kind of value that the app doesn't know: the rest of the message still counts.
    return value
  }
}

export const sameValue = (a: unknown, b: unknown): boolean => EJSON.equals(a, b)
