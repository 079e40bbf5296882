/*
 * Checks the needle's angle on each kind of scale, then the colours and band positions of a whole
 * dial.
 */
import { expect, test } from 'vitest'
import { layOutDial } from './dials'

// For TC, -9.5 lies 0.5 of the way along the 65 degrees from -10 to 55, which span 100° of arc: 20
// + 0.5 / 65 * 100 = 20.77.
test.each([
  ['TC', [-50, -40, -10, -9.5, 45.5, 55, 70, 85, 90], [0, 0, 20, 20.77, 105.38, 120, 150, 180, 180]],
  ['HUM', [-5, 50, 100, 120, NaN], [0, 90, 180, 180, 0]],
  ['SOIL_B', [-1, 0, 80, 150, 250, undefined], [0, 0, 80, 140, 180, 0]],
  ['SOILTC', [-10, 22.5, 55, 70, 85, 86], [10, 90, 170, 172.03, 174.2, 180]],
  ['PRES', [950], [0]],
])('needle of %s', (code, readings, degrees) => {
  const angles = readings.map((reading) => layOutDial(code, reading, [], {}).needle)
  angles.forEach((angle, i) => expect(angle).toBeCloseTo(degrees[i]!, 1))
})

test('bands and colour of a dial', () => {
  const bands = [
    { status: 'bad', startRange: 0, endRange: 10 },
    { status: 'good', startRange: 10, endRange: 30 },
    { status: 'high', startRange: 30, endRange: 50 },
  ]
  const colors = { bad: 'red', good: 'green', high: 'orange' }
  const at = (value?: number) => layOutDial('HUM', value, bands, colors)

  // A reading on a shared border takes the upper band, and one beyond the last band keeps that
  // band's colour.
  expect([10, 30, 60, -1, undefined].map((value) => at(value).color)).toEqual([
    'green',
    'orange',
    'orange',
    '#fff',
    '#fff',
  ])
  expect(at(10).ranges[1]).toEqual({ startPercentage: 10, endPercentage: 30, color: 'green' })
})
