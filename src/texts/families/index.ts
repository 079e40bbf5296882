/*
 * Gathers the text families into one record under their names. Most arrive finished from their own
 * modules; only the stages are built here, five rows with one label per language.
 */
import { advisories } from './advisories.ts'
import { compass } from './compass.ts'
import { irrigation } from './irrigation.ts'
import { models } from './models.ts'
import { pestAdvice } from './pestAdvice.ts'
import { rainChances } from './rainChances.ts'
import { riskLabels } from './riskLabels.ts'
import { seasons } from './seasons.ts'
import { fromRows, type Family } from './table.ts'
import { units } from './units.ts'

/** Stages of the first crop framework, labelled by their own codes. */
const stages = fromRows(
  'STAGE_',
  Object.fromEntries(
    ['1', '2', '3', '4', '5'].map((n) => [
      n,
      [`stage ${n}`, `चरण ${n}`, `टप्पा ${n}`, `ಹಂತ ${n}`, `நிலை ${n}`, `దశ ${n}`, `તબક્કો ${n}`],
    ]),
  ),
)

/**
 * Shorthand properties make each key equal to its variable's name, so renaming an import also
 * renames the family.
 */
export const families: Record<string, Family> = {
  advisories,
  compass,
  irrigation,
  models,
  pestAdvice,
  rainChances,
  riskLabels,
  seasons,
  stages,
  units,
}
