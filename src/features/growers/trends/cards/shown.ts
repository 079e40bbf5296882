/*
 * Chooses a plot's cards from its sensor map, the entitlements and whether chilling hours are
 * enabled.
 */
import { hasEntitlement } from '@/session'
import type { TrendsRecord } from '../backend'
import type { KindCode } from './kinds'

const CODES: readonly KindCode[] = ['TC', 'HUM', 'PRES', 'ANE', 'LUX', 'LDR', 'PH', 'EC', 'PLV2', 'PLV2_DAY', 'LW']
/**
 * SOIL_B is not in this list because it goes before the irrigation card, and these go after it.
 */
const GROUND: readonly KindCode[] = ['SOIL_C', 'SOIL_D', 'SOIL_E', 'SOILTC']

/** The cards of a plot in their order: what its devices measure, and what follows from it. */
export function cardsOf(sensorMap: TrendsRecord['sensorMap'] = {}, hasChilling?: boolean): (KindCode | 'IRRIGATION')[] {
  const has = (...codes: string[]) => codes.every((code) => sensorMap[code as keyof typeof sensorMap])
  // Rain by day has no sensor code of its own and follows that of the hourly rain.
  const isMeasured = (code: KindCode) => has(code === 'PLV2_DAY' ? 'PLV2' : code)
  const isV2 = hasEntitlement('ENABLE_CROP_FRAMEWORK_V2')
  const isChilled = has('TC') && !!hasChilling
  // With TC and chilling enabled, the crop framework entitlement yields CH alone; without it CH_U
  // and CH_D come instead.
  const derived: [KindCode, boolean][] = [
    ['VPD', has('TC', 'HUM') && hasEntitlement('ENABLE_VPD')],
    ['GDD', has('TC') && hasEntitlement('ENABLE_GROWING_DEGREE_DAYS')],
    ['ETO', has('TC', 'HUM', 'PRES', 'ANE') && hasEntitlement('ENABLE_VPD')],
    ['CH', isChilled && isV2],
    ['CH_U', isChilled && !isV2],
    ['CH_D', isChilled && !isV2],
  ]
  return [
    ...CODES.filter(isMeasured),
    ...(has('SOIL_B') ? (['SOIL_B'] as const) : []),
    ...(hasEntitlement('FARM_IRRIGATION_AUTOMATION') ? (['IRRIGATION'] as const) : []),
    ...GROUND.filter(isMeasured),
    ...derived.flatMap(([code, isShown]) => (isShown ? [code] : [])),
  ]
}
