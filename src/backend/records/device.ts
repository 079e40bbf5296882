export type DeviceTypeCode =
  | 'GSM_GATEWAY'
  | 'GSM_NODE1'
  | 'GSM_NODE2'
  | 'GSM_NODE3'
  | 'GSM_NODE4'
  | 'GSM_NODE5'
  | 'GSM_POLYHOUSE'
  | 'ZIGBEE_GATEWAY'
  | 'ZIGBEE_NODE1'
  | 'ZIGBEE_NODE2'
  | 'ZIGBEE_NODE3'

/** What a device measures, then what is derived from it. */
export type SensorCode =
  | 'TC'
  | 'HUM'
  | 'PRES'
  | 'SOIL_B'
  | 'SOIL_C'
  | 'SOIL_D'
  | 'SOIL_E'
  | 'SOILTC'
  | 'ANE'
  | 'WV'
  | 'PLV1'
  | 'PLV2'
  | 'PLV3'
  | 'LW'
  | 'LDR'
  | 'LUX'
  | 'EC'
  | 'PH'
  | 'BAT'
  | 'RSSI'
  | 'VPD'
  | 'ETO'
  | 'GDD'
  | 'CH'
  | 'CH_U'
  | 'CH_D'
  | 'PLV2_DAY'
  | 'SOIL_B_C_AVERAGE'

export interface DeviceRecord {
  /** Everything asks for a device by this number. */
  deviceSerialNo: string
  IMEI: string
  deviceId?: string
  deviceApiKey?: string
  deviceType: DeviceTypeCode
  version: 1 | 2
  hardwareVersion: 1 | 2 | 3 | 4
  sensors: SensorCode[]
  /** Seconds between two reports. */
  dataFrequency?: number
  broker?: string
  ssl?: 0 | 1 | 2
  networkProvider?: string
  simNumber?: string
  status: 'UNCLAIMABLE' | 'CLAIMABLE' | 'CLAIMED'
  isBillable?: boolean
  billingApplicableFrom?: Date
  initialCreditsAttached?: number
  revoked?: boolean
  decommissioned?: boolean
  generatedDatetime?: Date
  deactivatedOn?: Date
  customer?: string
  pauseData?: { pausedOn: Date }
  /** The day as "MM/DD/YYYY". */
  restartData?: { restartedOn: string }
  warranty?: { date: Date }
}
