/*
 * Builds the tooltip option of a chart. When a place is pointed at, the formatter turns the chart
 * library's points into hits, drops gaps, asks `hitText` for lines and makes nodes of them. The
 * hits are never empty when `hitText` runs, which the default text relies on for its heading.
 */
import { momentText, type Drawing } from './drawing'
import { axisNumber, type ChartHit, type ChartSetup } from './lines'

/** Text stays text: the bubble is built of nodes, never of markup. */
function bubble(lines: string[], colour?: string) {
  const box = document.createElement('div')
  if (colour) {
    const dot = box.appendChild(document.createElement('i'))
    dot.style.cssText = 'float: left; width: 14px; height: 14px; margin: 4px 8px 0 0; border-radius: 50%'
    dot.style.backgroundColor = colour
  }
  lines.forEach((text, index) => {
    const line = box.appendChild(document.createElement(index ? 'strong' : 'div'))
    line.style.display = 'block'
    line.textContent = text
  })
  return box
}

const defaultHit = ({ unit, lines }: ChartSetup) => {
  return (hits: ChartHit[]) => [
    momentText(hits[0]!.at, 'ddd D MMM, h:mm A'),
    ...hits.map(({ name, value }) => {
      // `axisNumber` gives a string, so a 0 survives the filter and only a missing unit drops out.
      const shown = [axisNumber(value), unit].filter(Boolean).join(' ')
      return name && lines.length > 1 ? `${name}: ${shown}` : shown
    }),
  ]
}

/** Beside the finger, not under it. */
function besidePointer(
  [x, y]: [number, number],
  _: unknown,
  __: unknown,
  ___: unknown,
  { contentSize: [width, height], viewSize }: { contentSize: [number, number]; viewSize: [number, number] },
) {
  // At x 200 in a view 300 wide, a bubble 120 wide starts at 200 - 120 - 20 = 60; the clamp keeps
  // 4 pixels free at the left and right.
  const left = x > viewSize[0] / 2 ? x - width - 20 : x + 20
  return [Math.max(4, Math.min(left, viewSize[0] - width - 4)), Math.max(4, y - height - 40)]
}

interface Pointed {
  value: [unknown, number | null]
  seriesIndex: number
  dataIndex: number
  color?: string
}

/** The bubble over the pointed place. */
export function bubbleOption({ setup, paint, words, momentAt }: Drawing) {
  const { lines, single, hitText = defaultHit(setup) } = setup
  return {
    trigger: single ? 'item' : 'axis',
    position: besidePointer,
    padding: [8, 12],
    backgroundColor: paint('--notice'),
    borderWidth: 0,
    textStyle: { ...words, fontSize: 14, color: paint('--on-brand') },
    axisPointer: { type: 'line', lineStyle: { color: paint('--brand-ink'), width: 1.5 } },
    formatter: (place: Pointed | Pointed[]) => {
      // An item trigger gives one place, an axis trigger a list.
      const pointed = [place].flat()
      // `seriesIndex` finds the line because the series are made in the order of `lines`.
      const hits = pointed.flatMap(({ value: [x, value], seriesIndex, dataIndex }) =>
        value === null || value === undefined
          ? []
          : [{ at: momentAt(x), value, name: lines[seriesIndex]?.name, line: seriesIndex, index: dataIndex }],
      )
      return hits.length ? bubble(hitText(hits), single ? pointed[0]!.color : undefined) : ''
    },
  }
}
