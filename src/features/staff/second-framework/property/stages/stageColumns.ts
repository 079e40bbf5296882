/*
 * Turns growth stages into table columns, leaving out mainRecord and uploadDetails. Without stages
 * there are no columns, and a field that has no label still gets one, with an empty heading.
 * Whether a column is numeric is judged by the first stage's value alone.
 */
import type { CropV2StageRecord } from '@/backend'
import { plainText } from '@/format'
import { tCrop } from '@/texts'
import type { Column } from '@/ui/tables'

const labels: Record<string, string> = {
  stageName: 'Name',
  startDuration: 'Start Duration',
  endDuration: 'End Duration',
  startGDD: 'Start GDD',
  endGDD: 'End GDD',
  cropFactor: 'Crop Factor',
  repeatGrowthStage: 'Repeat Growth Stage',
  repeatGrowthRatio: 'Repeat Growth Ratio',
  stageCode: 'Stage Code',
}

/** The first stage says which fields are shown of all. */
export const stageColumns = (stages: readonly CropV2StageRecord[]): Column<CropV2StageRecord>[] =>
  (Object.entries(stages[0] ?? {}) as [keyof CropV2StageRecord, unknown][])
    .filter(([field]) => field !== 'mainRecord' && field !== 'uploadDetails')
    .map(([field, value]) => ({
      field,
      label: labels[field] ?? '',
      number: typeof value === 'number',
      // Text that comes out empty is shown as a dash.
      value: (stage) => plainText(tCrop(stage[field])) || '—',
    }))
