import { asNumber } from '@/format'
import type { TimedValue } from '../backend'

const NEAR = 5 * 60_000
const timeOf = ({ datetime }: TimedValue) => new Date(datetime).getTime()

/** Millimetres of rain by the time of the soil's reading beside which they fell. */
export function rainBeside(soil: readonly TimedValue[], rain: readonly TimedValue[] = []): Map<number, number> {
  const times = soil.map(timeOf)
  const showers = rain.filter(({ value }) => asNumber(value) > 0)
  return new Map(
    showers.flatMap((shower) =>
      times
        .filter((time) => Math.abs(time - timeOf(shower)) < NEAR)
        .map((time): [number, number] => [time, asNumber(shower.value)]),
    ),
  )
}
