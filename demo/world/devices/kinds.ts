/*
 * Says what a device row holds in the demo and which sensors and hardware go together. A row is
 * the backend's record plus what the demo needs to let the device speak and to tie it to a plot.
 * The two tables below are joined in deviceTypes, which lists a type once for each hardware
 * version that offers it.
 */
import type { DeviceRecord, DeviceTypeCode, SensorCode } from '../../../src/backend/records'

export interface DeviceRow extends DeviceRecord {
  _id: string
  plotId?: string
  /** Milliseconds between now and its last message; none if it never spoke. */
  silentFor?: number
  battery?: number
  /** 0 to 31, 99 if unknown. */
  signal?: number
  /** The plot from which it was taken last, whose readings stay. */
  leftPlot?: { _id: string; on: Date }
}

/**
 * Rows of one type share the same array, so a change made in place would reach all of them.
 */
export const sensorsOf: Record<DeviceTypeCode, SensorCode[]> = {
  GSM_GATEWAY: [
    'BAT',
    'TC',
    'HUM',
    'PRES',
    'SOIL_B',
    'SOIL_C',
    'SOILTC',
    'ANE',
    'WV',
    'PLV1',
    'PLV2',
    'PLV3',
    'LW',
    'LDR',
    'LUX',
  ],
  GSM_NODE1: ['BAT', 'TC', 'HUM', 'SOIL_B', 'SOIL_C', 'SOILTC'],
  GSM_NODE2: ['BAT', 'LDR', 'LUX'],
  GSM_NODE3: ['BAT', 'EC', 'PH'],
  GSM_NODE4: ['BAT', 'SOIL_B', 'SOIL_C', 'SOILTC'],
  GSM_NODE5: ['BAT', 'TC', 'HUM', 'SOIL_B', 'SOIL_C'],
  GSM_POLYHOUSE: ['BAT', 'TC', 'HUM', 'SOIL_B', 'SOIL_C', 'LDR', 'LUX'],
  ZIGBEE_GATEWAY: ['BAT', 'TC', 'HUM', 'PRES'],
  ZIGBEE_NODE1: ['BAT', 'SOIL_B', 'SOIL_C'],
  ZIGBEE_NODE2: ['BAT', 'LDR'],
  ZIGBEE_NODE3: ['BAT', 'EC', 'PH'],
}

/**
 * Stock picks a type by its position here, so a new order changes the devices in stock.
 */
export const typesOfHardware: Record<DeviceRow['hardwareVersion'], DeviceTypeCode[]> = {
  1: ['ZIGBEE_GATEWAY', 'ZIGBEE_NODE1', 'ZIGBEE_NODE2', 'ZIGBEE_NODE3'],
  2: ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE2'],
  3: ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE2', 'GSM_NODE3', 'GSM_NODE4'],
  4: ['GSM_GATEWAY', 'GSM_NODE1', 'GSM_NODE2', 'GSM_NODE3', 'GSM_NODE4', 'GSM_NODE5', 'GSM_POLYHOUSE'],
}

/** What each hardware version can be. */
export const deviceTypes = () =>
  Object.entries(typesOfHardware).flatMap(([version, types]) =>
    types.map((identifier) => {
      const sensors = sensorsOf[identifier]
      // Object.entries gives the version as text, hence '4'. GSM_NODE4 thus has four sensors in
      // version 3 and six in version 4.
      const deep = version === '4' && sensors.includes('SOIL_C') ? (['SOIL_D', 'SOIL_E'] as const) : []
      return { identifier, version: Number(version) as DeviceRow['hardwareVersion'], sensors: [...sensors, ...deep] }
    }),
  )
