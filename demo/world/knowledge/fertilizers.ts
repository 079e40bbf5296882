/*
 * Fills a table of fertilizers and a separate list of their names while the module loads. Both go
 * by the same id, so a name is found with the key of its row.
 */
import type { CropV2FertilizerRecord } from '../../../src/features/staff/nutrient-management/backend'
import { Table } from '../table'

/**
 * The table needs an `_id`, which the record type is given here; it repeats `key`.
 */
type Row = CropV2FertilizerRecord & { _id: string }

export const fertilizers = new Table<Row>('cropV2Fertilizers')
export const fertilizerNames: Record<string, string> = {}

for (const [key, name, N, P, K] of [
  ['UREA', 'Urea', 46, 0, 0],
  ['AMMONIUM_SULPHATE', 'Ammonium sulphate', 20.6, 0, 0],
  ['CALCIUM_NITRATE', 'Calcium nitrate', 15.5, 0, 0],
  ['DAP', 'Diammonium phosphate', 18, 46, 0],
  ['SSP', 'Single super phosphate', 0, 16, 0],
  ['MAP', 'Monoammonium phosphate', 12, 61, 0],
  ['MOP', 'Muriate of potash', 0, 0, 60],
  ['SOP', 'Sulphate of potash', 0, 0, 50],
  ['POTASSIUM_NITRATE', 'Potassium nitrate', 13, 0, 45],
  ['MKP', 'Monopotassium phosphate', 0, 52, 34],
  ['COMPLEX_19_19_19', 'Complex 19:19:19', 19, 19, 19],
  ['COMPLEX_10_26_26', 'Complex 10:26:26', 10, 26, 26],
] as const) {
  // The largest share wins, and a tie goes to N before P before K: 19, 19, 19 gives N, and 10, 26,
  // 26 gives P.
  const primarySource = N >= P && N >= K ? 'N' : P >= K ? 'P' : 'K'
  const id = `FERTILIZER_${key}`
  fertilizers.insert({ _id: id, key: id, primarySource, N, P, K })
  fertilizerNames[id] = name
}
