/*
 * Keeps the work that growers note for their plots, together with the conditions in which it was
 * done. For a spray these come from the weather of the hour, for other work from the soil sensors.
 * The samples go through the same conditionsOf as any new action would, so both have the same
 * form.
 */
import { KINDS_OF_ACTION, type ActionRecord, type NewAction } from '../../../src/features/growers/alerts/backend'
import { ago, DAY, HOUR } from '../clock'
import { crops } from '../crops/crops'
import { devicesOf, measure } from '../devices/readings'
import { plots, type PlotRow } from '../land/plots'
import { Table } from '../table'
import { sprayHour } from '../weather/spray'

interface ActionRow extends ActionRecord {
  customer: string
}

/** How the field was at that time, as far as weather and sensors tell. */
export function conditionsOf(plot: PlotRow, { selectedAction, startTime }: NewAction): Partial<ActionRecord> {
  // Without a start there is no moment to look up, and the action gets no conditions.
  if (!startTime) return {}
  if (selectedAction === 'page_take_action_predefined_spray') {
    const { deltaT, isSprayable } = sprayHour(plot.place, startTime)
    return { deltaTObj: { deltaT, isSprayable } }
  }
  // Both depths are read from the first device with SOIL_B, even if another one on the plot has
  // SOIL_C.
  const device = devicesOf(plot._id).find(({ sensors }) => sensors.includes('SOIL_B'))
  // These are frequencies, not tensions. 0 means no sensor, as soilFrequency stays above 47 for
  // tensions from 0 up.
  const raw = (sensor: 'SOIL_B' | 'SOIL_C') =>
    device?.sensors.includes(sensor) ? Number(measure(plot, device, sensor, startTime.getTime())) : 0
  return { weatherDetails: { SOIL_B: raw('SOIL_B'), SOIL_C: raw('SOIL_C') } }
}

const words: Record<string, string> = {
  page_take_action_predefined_fertigation: '19:19:19, 3 kg an acre',
  page_take_action_predefined_spray: 'Sulphur 80 WDG, whole plot',
  page_take_action_predefined_other: 'Mended the fence\nand cleared the drain',
}

function sampleActions(customer: string, creators: string[], count: number): ActionRow[] {
  // At least one plot must have an active crop, or there is none to pick below. With three plots,
  // index 7 takes the second.
  const own = plots.find((plot) => plot.customer === customer && !!plot.activeCropId)
  return Array.from({ length: count }, (_, index) => {
    const plot = own[index % own.length]!
    const selectedAction = KINDS_OF_ACTION[index % KINDS_OF_ACTION.length]!
    // Every other day back, on the full hour: index 2 began about five days ago.
    const startTime = new Date(Math.floor(ago((2 * index + 1) * DAY).getTime() / HOUR) * HOUR)
    // A spray ends as it starts. Other work takes one to three hours, so the note written five
    // hours after the start follows its end.
    const lasts = selectedAction === 'page_take_action_predefined_spray' ? 0 : (1 + (index % 3)) * HOUR
    const action: NewAction = {
      action: words[selectedAction] ?? '',
      createdOn: new Date(startTime.getTime() + 5 * HOUR),
      farm: plot.farmId,
      plot: plot._id,
      selectedAction,
      sensor: plot.sensorId,
      activeCropId: plot.activeCropId,
      activeCropName: crops.get(plot.activeCropId)?.crop.cropName,
      startTime,
      endTime: new Date(startTime.getTime() + lasts),
    }
    return {
      ...action,
      ...conditionsOf(plot, action),
      _id: `action-${customer}-${index}`,
      customer,
      creator: creators[index % creators.length]!,
    }
  })
}

/** What growers have written down of their work. */
export const actions = new Table<ActionRow>('actions', () => [
  ...sampleActions('customer-patil', ['user-9000000001', 'user-9000000010'], 12),
  ...sampleActions('customer-godavari', ['user-9000000004'], 10),
])
