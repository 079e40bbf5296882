import { badConditions } from '@/format'
import { t } from '@/texts'
import type { ChartBand } from '@/ui/charts'

/** Where a line shows what is bad for the crop; `explained` where nothing else says what the colour means. */
export const badBands = (
  cropIdentifier: string | undefined,
  quantity: 'temperature' | 'humidity',
  explained = true,
): ChartBand[] =>
  badConditions(cropIdentifier, quantity).map((band, index) => ({
    ...band,
    tone: 'watch',
    onLine: true,
    label: index || !explained ? undefined : t('graph_unfavourable_conditions_legend'),
  }))
