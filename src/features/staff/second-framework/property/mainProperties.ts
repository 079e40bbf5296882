import type { CropV2MainProperties } from '@/backend'

const labels: Record<string, string> = {
  totalGDD: 'Total GDD',
  baseTemperature: 'Base Temperature',
  harvestType: 'Harvest Type',
  enableChillingHours: 'Chilling Hours',
  requiredChillingHours: 'Required Chilling Hours',
}

/** All that is stored, in its order; what nobody knows here stands without a name. */
export const mainFacts = (stored: CropV2MainProperties = {}) =>
  Object.entries(stored).map(([field, value]) => ({ name: labels[field] ?? '', value: String(value ?? '') }))

const textOf = (value: unknown) => String(value ?? '')

/** As typed. */
export const entriesOf = (stored?: CropV2MainProperties) => ({
  harvestType: stored ? (stored.harvestType ?? '') : 'single',
  baseTemperature: textOf(stored?.baseTemperature),
  totalGDD: textOf(stored?.totalGDD),
  enableChillingHours: stored?.enableChillingHours === true,
  requiredChillingHours: textOf(stored?.requiredChillingHours),
})

type Entries = ReturnType<typeof entriesOf>

/** The degree days go out as they were stored, or as they were typed. */
export const dataOf = (
  { harvestType, baseTemperature, totalGDD, enableChillingHours, requiredChillingHours }: Entries,
  stored?: CropV2MainProperties,
): CropV2MainProperties => ({
  ...(harvestType && { harvestType: harvestType as CropV2MainProperties['harvestType'] }),
  baseTemperature: Number(baseTemperature),
  totalGDD: totalGDD === textOf(stored?.totalGDD) ? stored?.totalGDD : totalGDD,
  enableChillingHours,
  ...(enableChillingHours && { requiredChillingHours: Number(requiredChillingHours) }),
})
