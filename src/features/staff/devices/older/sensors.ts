import type { SensorCode } from '@/backend'

const RAIN: SensorCode[] = ['PLV2', 'PLV3']

/** Every device has a battery, and a rain gauge counts by the hour and by the day as well. Each code once. */
export function withImplied(ticked: readonly SensorCode[]): SensorCode[] {
  const rain = ticked.includes('PLV1') ? RAIN : []
  return ['BAT', ...ticked.filter((code) => code !== 'BAT' && !rain.includes(code)), ...rain]
}
