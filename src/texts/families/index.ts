import { advisories } from './advisories'
import { compass } from './compass'
import { irrigation } from './irrigation'
import { models } from './models'
import { pestAdvice } from './pestAdvice'
import { rainChances } from './rainChances'
import { riskLabels } from './riskLabels'
import { fromRows, type Family } from './table'
import { units } from './units'

/** Stages of the first crop framework, labelled by their own codes. */
const stages = fromRows(
  'STAGE_',
  Object.fromEntries(['1', '2', '3', '4', '5'].map((n) => [n, [`stage ${n}`, `चरण ${n}`, `टप्पा ${n}`]])),
)

export const families: Record<string, Family> = {
  advisories,
  compass,
  irrigation,
  models,
  pestAdvice,
  rainChances,
  riskLabels,
  stages,
  units,
}
