import {
  customerOfReport,
  DAY,
  dateText,
  dayNumber,
  latestReading,
  type PlotRow,
  rainBetween,
  soilMoisture,
  wateredOn,
  world,
} from '../world'
import { pdf } from './pdf'

/** Only a sensor knows it, and only while it speaks. */
function soilOf(plot: PlotRow, from: Date) {
  const measured = latestReading(plot, 'SOIL_B')?.datetime
  if (!measured || measured < from) return ''
  const days = Array.from({ length: 7 }, (_, index) => dayNumber(from) + 1 + index)
  return `, irrigated ${days.filter((day) => wateredOn(plot._id, day)).length} times, soil last at ${soilMoisture(plot, measured).primary.toFixed(0)} cb`
}

/** How the plots of a customer did in the last seven days, for who was given the address. */
export function weeklyReport(file: string): Buffer | undefined {
  const customer = customerOfReport(file)
  const { name } = world.customers.get(customer) ?? {}
  if (!customer || !name) return undefined
  const [from, to] = [new Date(Date.now() - 7 * DAY), new Date()]
  const plots = world.plots.find((plot) => plot.customer === customer && !!plot.activeCropId)
  return pdf([
    'Your plots last week',
    `${name}, ${dateText(from)} to ${dateText(to)}`,
    ...plots.flatMap((plot) => [
      '',
      plot.name,
      `Rain ${rainBetween(plot.place, from, to).toFixed(1)} mm${soilOf(plot, from)}`,
    ]),
  ])
}
