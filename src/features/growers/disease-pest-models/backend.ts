import type { FarmRecord } from '@/backend'
import type { LocaleDocument } from '@/texts'

interface Named {
  _id: string
  name: string
}

/** A disease or pest that can be watched for on plots. */
export interface PredictionModelRecord {
  identifier: string
  name: string
  desc?: string
  /** One address, or several pictures. */
  img?: string | { url: string; caption?: string }[]
  requiredSensors?: string[]
  requiredPlotDataPoints?: { SOIL_TYPE?: boolean }
}

/** A crop with its models. */
interface CropModelsRecord {
  _id: string
  /** As addresses name it, and the key of the counts. */
  identifier: string
  cropIdentifier?: string
  name: string
}
export interface CropDiseasesRecord extends CropModelsRecord {
  disease: PredictionModelRecord[]
}
export interface CropPestsRecord extends CropModelsRecord {
  pest: PredictionModelRecord[]
}

/** Where a model runs. */
export interface AppliedModelRecord {
  _id: string
  identifier: string
  plots: string[]
  manuallyAppliedPlots?: string[]
  automationAppliedPlots?: string[]
}

/** What is sent when a model is applied: the backend goes by its `identifier`. */
export interface ModelToSend {
  _id?: string
  identifier: string
  parentCrop: string
}

/** How many models are in use, by the crop's `identifier`. */
type Counts = Record<string, number>

interface ModelMethods {
  getCountsPredictionModel(): Counts
  getCropDiseasePredictionModel(crop: string): Pick<CropDiseasesRecord, 'cropIdentifier' | 'name' | 'disease'>
  /** The model then runs on these plots and no others; gives those that did not take it. */
  applyDieaseasePredictionToPlot(model: ModelToSend, plotIds: string[]): Named[]
  getCountsPestPredictionModel(): Counts
  getCropPestDetectionModel(crop: string): Pick<CropPestsRecord, 'cropIdentifier' | 'name' | 'pest'>
  applyPestDetectionToPlot(model: ModelToSend, plotIds: string[]): Named[]
}

/** Pests whose growth is followed, by the service's models or the customer's own. */
export interface OwnPest {
  name: string
  desc: string
  creator: string
  img: string
}

export interface OwnPestModel {
  name: string
  creator: string
  thresholds: { name: string; value: number }[]
  baseTemperature: string
}

interface TrackingMethods {
  getPestsCountsPredictionModel(): Counts
  applyPestPredictionToPlot(model: ModelToSend, plotIds: string[]): Named[]
  /** "Exist" when the name is taken. */
  createPestCropModel(name: string, userId: string): string
  savePestModel(pest: OwnPest, model: OwnPestModel, crop: string): string
}

interface ModelPublications {
  getDiseasePredictionModel(): { diseasePredictionModel: CropDiseasesRecord }
  getDiseasePredictionModelAppliedToPlot1(crop: string): {
    appliedDiseasePreidctionToPlot: AppliedModelRecord
    plot: Named
  }
  getPestDetectionModel(): { pestDetectionModel: CropPestsRecord }
  getPestDetectionModelAppliedToPlot1(crop: string): { appliedPestDetectionToPlot: AppliedModelRecord; plot: Named }
  getPestPredictionModel(owner: string): { pestPredictionModel: CropPestsRecord }
  getCropPestPredictionModel(crop: string, owner: string): { pestPredictionModel: CropPestsRecord }
  getPestPredictionModelAppliedToPlot1(crop: string): { appliedPestPredictionToPlot: AppliedModelRecord; plot: Named }
}

/** The time for which a disease model runs, or ran, on a plot. */
export interface AppliedModelPeriod {
  identifier: string
  plot: string
  appliedOn: Date
  unappliedOn?: Date
}

/** One point a day. */
type History<Value extends string> = (
  plotId: string,
  from: Date,
  to: Date,
) => ({ createdOn: Date } & Record<Value, number>)[]

interface RiskIndex {
  date: Date
  riskIndex: number
}

export interface HistoryMethods {
  getAllFarmDiseaseAnalytics(): FarmRecord[]
  getActiveDiseaseModels(plotId: string): { name: string; data: AppliedModelPeriod[] }
  getPastDiseaseModels(plotId: string): AppliedModelPeriod[]
  grapePowderyMildewAnalytics(
    plotId: string,
    from: Date,
    to: Date,
  ): {
    data: RiskIndex[]
    forecast?: { powderyIndexes: RiskIndex[] }
  }
  grapeBotrytisBunchRotAnalytics: History<'index'>
  chilliPowderyMildewAnalytics: History<'totalDSI'>
  eggplantPowderyMildewAnalytics: History<'totalDSI'>
  chilliEarlyBlightAnalytics: History<'dsi'>
  eggplantEarlyBlightAnalytics: History<'dsi'>
  potatoEarlyBlightAnalytics: History<'dsi'>
  potatoLateBlightAnalytics: History<'dsi'>
  tomatoEarlyBlightAnalytics: History<'dsi'>
  tomatoLateBlightAnalytics: History<'dsi'>
}

/** A crop of the second framework; its name comes with the texts. */
export interface CropCountRecord {
  cropIdentifier: string
  iconUrl?: string
  pestCount: number
  appliedPestCount: number
}

export interface ModelV2Record {
  id: string
  pestIdentifier: string
  /** Keys of crop texts. */
  name: string
  description?: string
  images?: { url: string }[]
}

export interface FarmChoiceRecord {
  farmName: string
  name: string
  plotInfo?: { plotId: string; plotName: string; isActive: boolean }[]
}

interface SecondFrameworkMethods {
  getPestCount(isDisease: boolean): { cropList?: CropCountRecord[]; updatedLocale?: LocaleDocument[] }
  getPestInfo(
    crop: string,
    isDisease: string | undefined,
  ): {
    data?: ModelV2Record[]
    /** By the model's identifier: names to show, and ids. */
    appliedPlots?: Record<string, string | string[]>
    appliedPlotIds?: Record<string, string[]>
    updatedLocale?: LocaleDocument[]
  }
  modalData(crop: string): { farmData?: FarmChoiceRecord[]; errorMessage?: string }
  /** Gives the plots that did not take the model. */
  applyPestV2ModelToPlot(
    pest: { pestIdentifier: string; name: string },
    crop: { cropIdentifier: string; name: string },
    plotIds: string[],
    plotIdsBefore: string[],
  ): { name: string }[]
}

export interface DiseasePestModelMethods
  extends ModelMethods, TrackingMethods, HistoryMethods, SecondFrameworkMethods {}
export interface DiseasePestModelPublications extends ModelPublications {}

declare module '@/backend/call' {
  interface RemoteMethods extends DiseasePestModelMethods {}
  interface Publications extends DiseasePestModelPublications {}
}
