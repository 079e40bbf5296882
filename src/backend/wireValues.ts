import { toRaw } from 'vue'

/** Id of a record that the backend's database made. Its fields are plain, so that a reactive proxy of it works. */
export class ObjectId {
  readonly str: string
  readonly _str: string

  constructor(hex: string) {
    this.str = this._str = hex.toLowerCase()
  }

  toJSON() {
    return this.str
  }
  toString() {
    return this.str
  }
}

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

type Fields = Record<string, unknown>

/** What JSON has no word for is written as a record with such names. A record that only looks alike is escaped. */
const isSpecial = (record: object) =>
  /^\$(binary|date|escape|InfNaN|type,\$value)$/.test(Object.keys(record).sort().join())

function written(value: unknown): unknown {
  if (typeof value === 'number' && !Number.isFinite(value)) return { $InfNaN: Math.sign(value) || 0 }
  if (typeof value !== 'object' || !value) return value
  if (value instanceof Date) return { $date: value.getTime() }
  if (value instanceof ObjectId) return { $type: 'oid', $value: value.str }
  if (value instanceof Uint8Array)
    return { $binary: btoa(Array.from(value, (byte) => String.fromCharCode(byte)).join('')) }
  if (Array.isArray(value)) return value.map(written)
  const fields = Object.fromEntries(Object.entries(value).map(([key, field]) => [key, written(field)]))
  return isSpecial(value) ? { $escape: fields } : fields
}

export const encode = (value: unknown) => JSON.stringify(written(snapshot(value)))

/** The one field whose null says something: this plot has a rain figure of its own, and nobody knows it yet. */
const UNKNOWN_RAIN = 'chance_of_rain_derived'

/** Half a year of readings is read between two taps: all is changed in place. */
function revive(value: unknown, keepsNulls: boolean): unknown {
  if (value === null && !keepsNulls) return undefined
  if (typeof value !== 'object' || !value) return value
  if (Array.isArray(value)) {
    let length = 0
    for (const item of value) if (item !== null || keepsNulls) value[length++] = revive(item, keepsNulls)
    value.length = length
    return value
  }
  const record = value as Fields
  if (typeof record.$date === 'number' && Object.keys(record).length === 1) return new Date(record.$date)
  for (const key in record) {
    if (key.startsWith('$') && isSpecial(record)) return special(record, keepsNulls)
    record[key] = revive(record[key], keepsNulls || key === UNKNOWN_RAIN)
  }
  return record
}

function special(record: Fields, keepsNulls: boolean): unknown {
  const { $binary, $escape, $InfNaN, $type, $value } = record
  if (typeof $InfNaN === 'number') return $InfNaN ? $InfNaN * Infinity : NaN
  if (typeof $binary === 'string') return Uint8Array.from(atob($binary), (byte) => byte.charCodeAt(0))
  if ($type === 'oid') return new ObjectId(String($value))
  for (const [key, field] of Object.entries($escape ?? {})) ($escape as Fields)[key] = revive(field, keepsNulls)
  return $escape ?? record
}

/** Raw messages of devices are shown as they are. */
const RAW = 'DeviceTelemetry'

/**
 * Databases write null for what has no value: to the app it is missing. Its key stays, and a list loses it. Not so with
 * what a call is given, where places count.
 */
export function decode(text: string): unknown {
  const value = JSON.parse(text)
  return revive(value, Array.isArray(value?.params) || value?.collection === RAW)
}

/** Whether two values say the same, whatever the order of their fields. */
export function sameValue(a: unknown, b: unknown): boolean {
  if (a === b || Object.is(a, b)) return true
  if (typeof a !== 'object' || typeof b !== 'object' || !a || !b) return false
  if (a instanceof Date || b instanceof Date) return Object.is(Number(a), Number(b))
  const names = Object.keys(a)
  return (
    Array.isArray(a) === Array.isArray(b) &&
    names.length === Object.keys(b).length &&
    names.every((name) => Object.hasOwn(b, name) && sameValue((a as Fields)[name], (b as Fields)[name]))
  )
}
