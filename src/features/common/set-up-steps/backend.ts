import type { PlotRecord } from '@/backend'

export type Cultivation = NonNullable<PlotRecord['cultivationType']>

export interface SoilTypeRecord {
  identifier: string
  soil: string
}

interface CropRecord {
  identifier: string
  crop: string
}

export interface CropVarietyRecord {
  identifier: string
  /** "default" marks the one that stands for all others. */
  variety: string
  /** Identifiers of the models that are switched on by themselves in each growth stage. */
  stages?: { stageDiseases?: string[]; stagePests?: string[] }[]
}

export interface CropSeasonRecord {
  _id: string
  name: string
  /** Under which its name is translated. */
  key?: string
}

export interface CropAgeRecord {
  _id: string
  /** The season does not tell ages apart. */
  isForAgeDisabledSeason?: boolean
  range?: { min: number; max: number; noUpperCap?: boolean }
  cropIdentifier?: string
  varietyIdentifier?: string
  seasonId?: string
}

export interface AttachmentAnswer {
  duplication?:
    | { duplicationOfGateWayNode?: boolean; shouldBeSharedDevice?: boolean; doesnotBelongToCustomer?: boolean }
    | { name: string }[]
  devicePaused?: boolean
}

export interface SetUpStepsMethods {
  getSoilTypes(): SoilTypeRecord[]
  getKirvoCropsList(): CropRecord[]
  getCropVarieties(cropIdentifier: string): CropVarietyRecord[]
  getCropSeasons(planted: { cropIdentifier: string; varietyIdentifier: string }): CropSeasonRecord[]
  getSeasonDetails(seasonId: string): { ages?: CropAgeRecord[]; isAgeDisabled?: boolean } | undefined
  /** Fails with a text key as the reason when the device can't be attached. */
  isDeviceReadyForAttachment(serial: string, onboarding?: true): unknown
  attachDeviceToCustomerPlotAndConvertCustomer(serial: string, plotId: string): AttachmentAnswer | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends SetUpStepsMethods {}
}
