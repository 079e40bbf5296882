import { beforeEach, expect, test, vi } from 'vitest'
import { ref, type Ref } from 'vue'
import { convertReading } from '@/format'
import { customer } from '@/session'
import { formatValue, readingDate } from './sensors'

vi.mock('@/session', async (original) => ({
  ...(await original<typeof import('@/session')>()),
  customer: ref(),
}))
const measureRainIn = (rainfallMeasurementUnit: string) => {
  ;(customer as Ref<unknown>).value = { internationalization: { rainfallMeasurementUnit } }
}
beforeEach(() => measureRainIn('MM'))

test('values have two decimals and their unit, rain that of the customer', () => {
  expect(formatValue(23.5, 'TC')).toBe('23.50°C')
  expect(formatValue(12, 'SOIL_B')).toBe('12.00 cb')
  expect(formatValue(0, 'PLV2')).toBe('0.00 mm')
  expect(formatValue(undefined, 'PLV2')).toBe('-')
  measureRainIn('INCHES')
  expect(formatValue(25.4, 'PLV2')).toBe('1.00 inches')
})

test('the device speaks in its own units', () => {
  expect([convertReading('HUM', 5), convertReading('PRES', 95000), convertReading('SOIL_B', 2000)]).toEqual([
    8, 950, 19.77,
  ])
})

test('a reading is as old as it looks when it is shown', () => {
  const taken = new Date(2026, 2, 5, 15, 5)
  const shownOn = (day: number) => readingDate(taken, new Date(2026, 2, day, 0, 10))
  expect([shownOn(5), shownOn(6), shownOn(7)]).toEqual([
    'Today, 3:05 PM',
    'Yesterday, 3:05 PM',
    '05 Mar 2026, 03:05 PM',
  ])
  expect(readingDate(undefined)).toBe('-')
})
