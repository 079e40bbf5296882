import type { AdvisoryRecord } from '../../../src/features/growers/advisories'
import { dayNumber, dayStart, HOUR } from '../clock'
import { cropOf } from '../crops/growth'
import { farms } from '../land/farms'
import type { PlotRow } from '../land/plots'
import { productsFor } from './products'
import type { RiskModel } from './risks'
import { pastRisks } from './seasonAdvice'
import { presentRisks } from './todo'

export interface Advisory {
  model: RiskModel
  time: Date
  record: AdvisoryRecord
}

/** What disease and pest models have told of a plot since a day, as the planner has it, oldest first. */
export function advisoriesOf(plot: PlotRow, firstDay: number): Advisory[] {
  const today = dayNumber(Date.now())
  const morning = new Date(Math.min(Date.now(), dayStart(today).getTime() + 6 * HOUR))
  const told = [
    ...pastRisks(plot, firstDay, today),
    ...presentRisks(plot).map((model) => ({ model, time: morning })),
  ].sort((a, b) => a.time.getTime() - b.time.getTime())
  return told.map(({ model, time }, index) => ({
    model,
    time,
    record: {
      plot: { name: plot.name },
      farm: { name: farms.get(plot.farmId)?.name },
      ...productsFor(model.identifier, cropOf(plot)),
      sprayTime: '6 AM',
      riskType: 'High',
      isFirstNotification: told.findIndex((other) => other.model === model) === index,
    },
  }))
}
