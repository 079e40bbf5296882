import { t } from '@/texts'

const MINUTE = 60_000

/** Whole minutes first: 59 min 50 s is one hour. */
export function hoursAndMinutes(duration: number) {
  const minutes = Math.round(duration / MINUTE)
  return { hours: Math.floor(minutes / 60), minutes: minutes % 60 }
}

const counted = (count: number, one: string, many: string) => `${count} ${t(count === 1 ? one : many)}`

/** "1 hour" and "30 minutes", for texts that have a place for each; no hours leave their place empty. */
export function durationParts(duration: number) {
  const { hours, minutes } = hoursAndMinutes(duration)
  return {
    hours: hours
      ? counted(hours, 'irrigation_integration_one_hour_unit_label', 'irrigation_integration_hours_unit_label')
      : '',
    minutes: counted(
      minutes,
      'irrigation_integration_one_minute_unit_label',
      'irrigation_integration_minutes_unit_label',
    ),
  }
}

export function durationText(duration: number) {
  const { hours, minutes } = durationParts(duration)
  return `${hours} ${minutes}`.trim()
}

export const volumeText = (litres: number) =>
  counted(litres, 'irrigation_integration_one_litre_unit_label', 'irrigation_integration_litres_unit_label')
