// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { tightRange, zeroRange, type ChartSetup } from './lines'
import { chartOption } from './option'

/**
 * The position in the list serves as the moment, and null makes a gap.
 */
const line = (...values: (number | null)[]) => [{ points: values.map((value, day) => [day, value] as const) }]

// Equal values 4 and 4 would give an empty range, so the tight one is widened to 5; without points
// both stay open.
test.each([
  [line(12.3, 18.7), { min: 12, max: 19 }, { min: 0, max: 20 }],
  [line(95, 3), { min: 3, max: 95 }, { min: 0, max: 100 }],
  [line(4, null, 4), { min: 4, max: 5 }, { min: 0, max: 10 }],
  [line(), {}, {}],
])('ranges of the value axis', (lines, tight, zero) => {
  expect([tightRange(lines), zeroRange(lines)]).toEqual([tight, zero])
})

interface Shown {
  tooltip: { formatter(pointed: object[]): HTMLElement | string }
}
/**
 * Goes through `chartOption`, so the formatter is tested with the list that an axis trigger
 * passes.
 */
const bubbleOf = (setup: Partial<ChartSetup>, value: [unknown, number | null]) =>
  (chartOption({ lines: line(1), ...setup }, () => '#123456') as unknown as Shown).tooltip.formatter([
    { value, seriesIndex: 0, dataIndex: 0 },
  ])

test('names from outside stay text in the bubble, and a gap shows none', () => {
  const bubble = bubbleOf({ hitText: () => ['<img src=x onerror=alert(1)>'] }, [0, 5]) as HTMLElement
  // Had the text been parsed as markup, `querySelector` would find an image.
  expect([bubble.textContent, bubble.querySelector('img')]).toEqual(['<img src=x onerror=alert(1)>', null])
  expect(bubbleOf({}, [0, null])).toBe('')
})
