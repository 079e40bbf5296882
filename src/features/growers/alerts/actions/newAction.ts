import { now, parseDate } from '@/format'
import type { ActionFarm, ActionPlot, KindOfAction, NewAction } from '../backend'
import { captions } from './kinds'

const HOUR = 3_600_000

interface Entries {
  /** As the picker writes it: 05/02/2024, two blanks, 03:00 PM. */
  start: string | null
  hours: string
  details: string
}

/** What is sent of a filled form; nothing while the start is missing. */
export function newAction(
  farm: ActionFarm,
  { _id: plot, sensorId: sensor, activeCropId, activeCropName }: ActionPlot,
  selectedAction: KindOfAction,
  { start, hours, details }: Entries,
): NewAction | undefined {
  const startTime = parseDate(start ?? '', 'DD/MM/YYYY  hh:mm A')
  if (!startTime) return undefined
  const lasts = captions[selectedAction].end ? Number(hours) * HOUR : 0
  return {
    action: details.trim(),
    createdOn: now(),
    farm: farm._id,
    plot,
    selectedAction,
    sensor,
    activeCropId,
    activeCropName,
    startTime,
    endTime: new Date(startTime.getTime() + lasts),
  }
}
