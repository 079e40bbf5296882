/*
 * Turns a visit to a plot into two lists of risk dials, one for diseases and one for pests. The
 * applied models are fetched first and sorted by crop, and the sorted names go into a second
 * request that brings the risk levels. Both answers are then merged into dials.
 */
import { call, needed } from '@/backend'
import { useVisit, type LoadedOnce, type Visit } from '@/features/growers/plot-visit'
import { customer, hasEntitlement } from '@/session'
import { categorizeAppliedModels, getFormattedRiskData, type RiskDialEntry } from './riskModels'

export interface RiskData {
  diseaseRiskData: RiskDialEntry[]
  pestRiskData: RiskDialEntry[]
  diseaseModelsFromUnsupportedCrop: string[]
  pestModelsFromUnsupportedCrop: string[]
}

/**
 * The wait for deltaTData only sets the order: its result is not used here, and its failure is
 * swallowed so that it cannot fail the risks.
 */
async function loadRisks({ plotId, plot, device, deltaTData }: Visit, anew: boolean): Promise<RiskData> {
  const [{ crop }, { deviceType }] = await Promise.all([plot.get(anew), device.get(anew)])
  // On a weak line the hours to spray come first, until the user asks for the risks again.
  if (!anew && hasEntitlement('ENABLE_NEW_DELTA_T')) await deltaTData.get().catch(() => {})

  const { diseaseModels, pestModels } = await needed(
    call('dashboardV3.GetRiskModels', { plotId, isSoilMoistureUnit: deviceType === 'GSM_NODE4' }),
  )
  // On a plot without a crop no model can match, so currentCrop stays empty.
  const diseases = categorizeAppliedModels(crop?.cropIdentifier, diseaseModels?.appliedDiseaseModels)
  const pests = categorizeAppliedModels(crop?.cropIdentifier, pestModels?.appliedPestModels)
  // Models of unsupported crops are left out of this request and are handed back by identifier
  // alone.
  const { diseaseRiskMap, pestRiskMap } = await needed(
    call('dashboardV3.GetRiskValues', {
      plotId,
      diseaseModelsAppliedFromSupportedCrops: [...diseases.currentCrop, ...diseases.otherCrops],
      pestModelsAppliedFromSupportedCrops: [...pests.currentCrop, ...pests.otherCrops],
      timezone: customer.value?.timezone ?? 'Asia/Kolkata',
    }),
  )
  return {
    diseaseRiskData: getFormattedRiskData({
      all: diseaseModels?.allDiseaseModels,
      required: diseaseModels?.requiredDiseaseModels,
      applied: diseases,
      risks: diseaseRiskMap ?? {},
    }),
    pestRiskData: getFormattedRiskData({
      all: pestModels?.allPestModels,
      required: pestModels?.requiredPestModels,
      applied: pests,
      risks: pestRiskMap ?? {},
    }),
    diseaseModelsFromUnsupportedCrop: diseases.unsupportedCrops,
    pestModelsFromUnsupportedCrop: pests.unsupportedCrops,
  }
}

/**
 * Weak keys let a visit be collected together with its loader, although the loader's closure
 * refers back to that visit.
 */
const ofVisit = new WeakMap<Visit, LoadedOnce<RiskData>>()

/** The risks of the visited plot, asked for once a visit: the tab and the details share them. */
export function useRiskData(): LoadedOnce<RiskData> {
  const visit = useVisit()
  const known = ofVisit.get(visit)
  if (known) return known
  const risks = visit.loadOnce((anew) => loadRisks(visit, anew))
  ofVisit.set(visit, risks)
  return risks
}
