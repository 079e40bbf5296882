import type { AdvisoryRecord } from '../../../src/features/growers/advisories'
import { dayNumber, dayStart, HOUR, hourStart } from '../clock'
import { cropOf } from '../crops/growth'
import type { RiskModel } from '../crops/riskModels'
import { farms } from '../land/farms'
import type { PlotRow } from '../land/plots'
import { presentRisks } from '../models/ofPlots'
import { riskAt } from '../models/risk'
import { sprayTime } from '../weather/spray'
import { productsFor } from './products'
import { pastRisks } from './seasonAdvice'

interface Advisory {
  model: RiskModel
  time: Date
  record: AdvisoryRecord
}

/** What to spray against a disease or pest on a plot, and when. */
export const sprayAdvisory = (plot: PlotRow, model: string, advisedOn: Date) => ({
  plot: { name: plot.name },
  farm: { name: farms.get(plot.farmId)?.name },
  ...productsFor(model, cropOf(plot)),
  sprayTime: sprayTime(plot.place, advisedOn),
})

/** The hour of today since which a model warns without a break. */
function warnsSince({ place }: PlotRow, model: RiskModel) {
  let since = hourStart(Date.now()).getTime()
  const midnight = dayStart(dayNumber(since)).getTime()
  while (since > midnight && riskAt(place, model, since - HOUR) === 'HIGH') since -= HOUR
  return new Date(since)
}

/** What disease and pest models have told of a plot since a day, as the planner has it, oldest first. */
export function advisoriesOf(plot: PlotRow, firstDay: number): Advisory[] {
  const now = new Date()
  const told = [
    ...pastRisks(plot, firstDay, dayNumber(now)).map(({ model, time }) => ({ model, time, advisedOn: time })),
    ...presentRisks(plot).map((model) => ({ model, time: warnsSince(plot, model), advisedOn: now })),
  ].sort((a, b) => a.time.getTime() - b.time.getTime())
  return told.map(({ model, time, advisedOn }, index) => ({
    model,
    time,
    record: {
      ...sprayAdvisory(plot, model.identifier, advisedOn),
      riskType: 'High',
      isFirstNotification: told.findIndex((other) => other.model === model) === index,
    },
  }))
}
