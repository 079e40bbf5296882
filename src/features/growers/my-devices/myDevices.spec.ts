/*
 * Checks which warning a device gets from the age of its last data and the state of its battery.
 */
import { expect, test } from 'vitest'
import { warningOf } from './warning'

const ago = (minutes: number) => ({ datetime: new Date(Date.now() - minutes * 60_000) })
const full = { value: 80, battery: 80 }

// 121 and 119 minutes lie on either side of the two-hour limit. In the last case both warnings
// apply, and the flat battery wins over 900 minutes of silence.
test.each([
  ['two hours ago', { lastSensorData: ago(121), batteryData: full }, 'page_dashboard_sync_error'],
  ['just now', { lastSensorData: ago(119), batteryData: full }, undefined],
  ['never', { batteryData: full }, 'page_dashboard_sync_error'],
  ['just now, battery unknown', { lastSensorData: ago(1) }, undefined],
  ['long ago, battery flat', { lastSensorData: ago(900), batteryData: { battery: 0 } }, 'page_dashboard_0_battery'],
])('a device heard of %s', (_, state, warning) => {
  expect(warningOf(state)).toBe(warning)
})
