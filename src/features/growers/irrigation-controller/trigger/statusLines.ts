/*
 * Turns a controller's status record into the lines of text shown for it. The status picks the
 * branch: stopped and running water each need their flag in `shown` and take their lines from a
 * session record, while the queued and interrupted states have fixed texts whatever the flags say.
 * A missing session record is read as an empty one and gives an empty list, whereas `undefined`
 * comes from a flag that is off or a status that no case names.
 */
import { formatAs } from '@/format'
import { t, type Params } from '@/texts'
import type { IrrigationStatusRecord } from '../backend'
import { durationParts, volumeText } from '../words'

/** Some of these texts mark what counts. */
export interface StatusLine {
  text: string
  params?: Params
}

function lastIrrigation({
  startTime,
  volume,
  duration,
}: NonNullable<IrrigationStatusRecord['pastIrrigationData']>): StatusLine[] {
  // A missing date or a volume of 0 drops out here, but a duration of 0 is finite and stays, as 0
  // minutes.
  const parts = [
    startTime &&
      t('irrigation_integration_last_irrigated_on_display_label', {
        formattedDate: formatAs('Do MMMM YYYY', startTime),
      }),
    volume && t('irrigation_integration_water_quantitiy_display_label', { volume: volumeText(volume) }),
    Number.isFinite(duration) &&
      t('irrigation_integration_last_irrigated_time_display_label', durationParts(duration!)),
  ]
  const known = parts.filter(Boolean)
  // An empty record gives no line at all; joined without this check, it would leave a lone full
  // stop.
  return known.length ? [{ text: `${known.join(', ')}.` }] : []
}

function runningLines({
  type,
  setTime,
  remainingTime,
  setVolume,
  remainingVolume,
}: NonNullable<IrrigationStatusRecord['currentSessionData']>): StatusLine[] {
  // An amount of 0 or `undefined` gives an empty list, so `write` is called with real amounts only
  // and the spread below adds nothing.
  const line = (key: string, amount: number | undefined, write: (amount: number) => Params) =>
    amount ? [{ text: t(key), params: write(amount) }] : []
  const volume = (litres: number) => ({ volume: volumeText(litres) })
  if (type === 'TIME')
    return [
      ...line('irrigation_integration_current_session_set_time_label', setTime, durationParts),
      ...line('irrigation_integration_current_session_remaining_time_label', remainingTime, durationParts),
    ]
  if (type === 'VOLUME')
    return [
      ...line('irrigation_integration_current_session_set_volume_label', setVolume, volume),
      ...line('irrigation_integration_current_session_remaining_volume_label', remainingVolume, volume),
    ]
  return []
}

const queued = (message: string): StatusLine[] => [
  { text: t(message) },
  { text: t('irrigation_integration_delay_message_label') },
]

/** What stands beside the picture; nothing where there is no picture either. */
export function statusLines(
  { status, pastIrrigationData, currentSessionData }: IrrigationStatusRecord,
  shown: { current: boolean; past: boolean },
): StatusLine[] | undefined {
  switch (status) {
    case 'STOPPED':
      return shown.past ? lastIrrigation(pastIrrigationData ?? {}) : undefined
    case 'IRRIGATING':
      return shown.current ? runningLines(currentSessionData ?? {}) : undefined
    case 'START_QUEUED':
      return queued('irrigation_integration_start_delay_message')
    case 'STOP_QUEUED':
      return queued('irrigation_integration_stop_delay_message')
    case 'INTERRUPTED':
      return [{ text: t('irrigation_integration_interrupted_irrigation_message') }]
  }
}
