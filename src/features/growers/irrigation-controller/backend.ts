/** The outside controller that opens and closes the valve of a plot. */
export interface IrrigationSystemDetails {
  plotId: string
  system: { identifier: string }
  /** 1 where the controller measures how much water runs. */
  flow_meter?: number
}

export type IrrigationStatus = 'STOPPED' | 'IRRIGATING' | 'INTERRUPTED' | 'START_QUEUED' | 'STOP_QUEUED'

/** Times in milliseconds, amounts in litres. */
export interface IrrigationStatusRecord {
  status?: IrrigationStatus
  pastIrrigationData?: { startTime?: Date; duration?: number; volume?: number }
  currentSessionData?: {
    type?: 'TIME' | 'VOLUME'
    setTime?: number
    remainingTime?: number
    setVolume?: number
    remainingVolume?: number
  }
}

/** How long or how much, as it was typed. */
export interface IrrigationOrder {
  type: 'TIME' | 'VOLUME'
  hours: string
  minutes: string
  volume?: string
  triggeredOn: Date
}

export interface Outcome {
  status?: string
  reason?: string
}

/** One time that water ran. */
export interface IrrigationSession {
  /** The day it belongs to; all sessions of a day carry the same text. */
  date: string
  datetime: Date
  /** Milliseconds. */
  value: number
  /** Litres; none or 0 where nobody measures them. */
  volume?: number
}

export interface ConfigurationField {
  name: string
  type?: string
  placeholder?: string
  required?: boolean
  /** As "required|min_value:0". */
  rules?: string
  helperLabel?: string
}

export interface ConfigurationForm {
  title?: string
  fields: ConfigurationField[]
}

export type Configuration = Record<string, string | number | boolean | null | undefined>

export interface IrrigationSystem {
  identifier: string
  image?: string
  /** The customer has connected it. */
  configured?: boolean
}

export interface ConnectedSystem {
  identifier: string
  systemName?: string
  currentConfig?: Configuration
  configurationForm?: ConfigurationForm
  systemDetailsGroupedByFarm?: {
    farmId: string
    farmName: string
    plots: { plotId: string; plotName: string; plotSystemData?: Record<string, unknown> }[]
  }[]
}

export interface IrrigationControllerMethods {
  'irrigationIntegration.getPlotIrrigationStatus'(plotId: string, system: string): IrrigationStatusRecord | undefined
  'irrigationIntegration.checkPlotElectricityAvailability'(plotId: string, system: string): boolean | undefined
  'irrigationIntegration.startPlotIrrigation'(plotId: string, system: string, order: IrrigationOrder): Outcome
  'irrigationIntegration.stopPlotIrrigation'(plotId: string, system: string, stoppedOn: Date): Outcome
  /** `days` only for the last day, week and month. */
  'irrigationIntegration.getPlotIrrigationAnalyticsByTime'(
    plotId: string,
    days: number | null,
    range: { startDate?: Date | null; endDate?: Date | null },
  ): IrrigationSession[] | undefined

  'irrigationIntegration.getAllSystems'(): IrrigationSystem[] | undefined
  'irrigationIntegration.getSystemConfigurationForm'(system: string): ConfigurationForm
  'irrigationIntegration.authenticateCustomer'(system: string, values: Configuration): Outcome
  'irrigationIntegration.updateCustomerSystemAndPlotMap'(system: string): Outcome
  'irrigationIntegration.removeAPIKeyForCustomer'(system: string): unknown
  'irrigationSystem.getSystemDetailsForCustomer'(system: string): ConnectedSystem
}

declare module '@/backend/call' {
  interface RemoteMethods extends IrrigationControllerMethods {}
}
