import type { DeviceRecord, DeviceTypeCode, SensorCode } from '@/backend'
import type { DeviceTypeDefinition } from './backend'

const claim = (state: string) => `manage_device_current_status_of_device_${state}_label`

export const claimStates: { label: string; value: DeviceRecord['status'] }[] = [
  { label: claim('unclaimable'), value: 'UNCLAIMABLE' },
  { label: claim('to_be_claimed'), value: 'CLAIMABLE' },
  { label: claim('claimed'), value: 'CLAIMED' },
]

/** Of hardware and, the first two, of software. */
export const versions = ([1, 2, 3, 4] as const).map((value) => ({
  label: `manage_device_modal_verison_${value}`,
  value,
}))

/** Seconds between two reports. */
export const intervals = [
  { label: '5 mins', value: 300 },
  { label: '15 mins', value: 900 },
  { label: '30 mins', value: 1800 },
  { label: '1 hour', value: 3600 },
]

/** 600 seconds are 10, 20 are 0.33. */
export const minutesOf = (seconds: number) => Number((seconds / 60).toFixed(2))

/** A device may report at another interval than those that are offered. */
export const intervalsWith = (stored?: number) =>
  !stored || intervals.some(({ value }) => value === stored)
    ? intervals
    : [...intervals, { label: `${minutesOf(stored)} mins`, value: stored }].sort((a, b) => a.value - b.value)

export const noYes = [
  { label: 'manage_device_modal_no', value: false },
  { label: 'manage_device_modal_yes', value: true },
]

export const sslModes = [
  { label: '0 (No SSL)', value: 0 as const },
  { label: '1 (SSL enabled)', value: 1 as const },
]
/** The third one is for a device that has a certificate. */
export const sslModesOfDevice = [
  ...sslModes,
  { label: '2 (SSL revoked. Trigger new cert download)', value: 2 as const },
]

type Catalogue = readonly DeviceTypeDefinition[]

/** Each type once, however many hardware versions offer it. */
export const typesIn = (catalogue: Catalogue = []) => [...new Set(catalogue.map(({ identifier }) => identifier))]

export const typesOfVersion = (catalogue: Catalogue, hardwareVersion: number) =>
  catalogue.filter(({ version }) => version === hardwareVersion).map(({ identifier }) => identifier)

export const sensorsOfType = (catalogue: Catalogue, hardwareVersion: number, type?: DeviceTypeCode) =>
  catalogue.find(({ version, identifier }) => version === hardwareVersion && identifier === type)?.sensors

/** Few devices have the two lowest of the soil-moisture sensors. */
export const usualSensors = (sensors: readonly SensorCode[] = []) =>
  sensors.filter((code) => code && code !== 'SOIL_D' && code !== 'SOIL_E')

interface Option<Value> {
  label: string
  value: Value
}
/** What is stored stays a choice when the list lacks it. */
export const withStored = <Value extends string>(
  options: readonly Option<Value>[],
  stored?: Value,
  label: string = stored ?? '',
): readonly Option<Value>[] =>
  !stored || options.some(({ value }) => value === stored) ? options : [...options, { label, value: stored }]
