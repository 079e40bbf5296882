import type { Params } from '@/texts'

/** What a disease or pest model says of a plot: the body of an alert and of an activity of the planner. */
export interface AdvisoryRecord {
  plot?: { name?: string }
  farm?: { name?: string }
  /** One product, for growers of either kind; which of these fields holds it depends on the model's age. */
  inorganicSpray?: string
  inorganicSprayName?: string
  sprayName?: string
  pesticide?: string
  organicSpray?: string
  organicSprayName?: string
  /** For display, as it comes. */
  sprayTime?: string
  advisoryWithoutMolecule?: boolean
  isFirstNotification?: boolean
  harvest?: boolean
  isLastLowRange?: boolean
  riskType?: string
  infectionType?: string
  downyType?: string
  risk?: string
  notificationText?: string
  cumulativeIndex?: number
  dsi_total?: number
  riskIndex?: number
  riskFlag?: boolean
  highRiskFlag?: boolean
}

export type ProductField = 'inorganicSpray' | 'inorganicSprayName' | 'sprayName' | 'pesticide'
const PRODUCTS: readonly ProductField[] = ['inorganicSpray', 'sprayName', 'inorganicSprayName', 'pesticide']

export const organicOf = (record: AdvisoryRecord) => record.organicSprayName || record.organicSpray

/** Texts name the one product by four names, and the place by two: each name gets its value. */
export function valuesOf(record: AdvisoryRecord, first: ProductField = 'inorganicSpray') {
  const product = [first, ...PRODUCTS].map((field) => record[field]).find(Boolean)
  const organic = organicOf(record)
  const plotName = record.plot?.name || '—'
  const farmName = record.farm?.name || '—'
  return {
    plotName,
    farmName,
    plot: plotName,
    farm: farmName,
    inorganicSpray: product,
    inorganicSprayName: product,
    sprayName: record.sprayName || product,
    pesticide: record.pesticide || product,
    organicSpray: organic,
    organicSprayName: organic,
    sprayTime: record.sprayTime,
    riskType: record.riskType,
    risk: record.riskType,
  } satisfies Params
}
