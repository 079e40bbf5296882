import type { PlotRecord } from '@/backend'

export type RiskLevel = 'NO_RISK' | 'LOW' | 'MEDIUM' | 'HIGH'

/** A model that is switched on for a plot, whatever grows there. */
export interface AppliedRiskModel {
  identifier?: string
  /** The crop's name in words, such as "Grape". */
  parentCrop?: string
}

export interface RiskModels {
  diseaseModels?: {
    allDiseaseModels?: string[]
    requiredDiseaseModels?: string[]
    appliedDiseaseModels?: AppliedRiskModel[]
  }
  pestModels?: {
    allPestModels?: string[]
    requiredPestModels?: string[]
    appliedPestModels?: AppliedRiskModel[]
  }
}

/** Levels of risk by model. One whose risk is unknown has none, or is not in the record. */
export type RiskMap = Record<string, string | undefined>

export interface RiskHistoryPoint {
  createdOn: Date
  risk?: RiskLevel
}

export interface ModelImage {
  url: string
}

export interface CropRiskMethods {
  'dashboardV3.GetRiskModels'(wanted: { plotId: string; isSoilMoistureUnit: boolean }): RiskModels
  'dashboardV3.GetRiskValues'(wanted: {
    plotId: string
    diseaseModelsAppliedFromSupportedCrops: string[]
    pestModelsAppliedFromSupportedCrops: string[]
    timezone: string
  }): { diseaseRiskMap?: RiskMap; pestRiskMap?: RiskMap }
  'dashboardV3.getDiseasePestModelDataForPlot'(wanted: {
    pestIdentifier: string
    plotDetails: PlotRecord
    startDate: Date
    endDate: Date
  }): RiskHistoryPoint[]
  'dashboardV3.getPestModelImages'(identifier: string, isPest: boolean): { images?: ModelImage[] }
}

declare module '@/backend/call' {
  interface RemoteMethods extends CropRiskMethods {}
}
