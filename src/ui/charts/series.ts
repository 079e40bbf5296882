/*
 * Translates the lines of a setup into ECharts series, one for each line and in the same order,
 * which the bubble relies on to find a line by its series index. Bands that colour the line itself
 * are left to the caller's `visualMap`; the others become shaded areas on the first series,
 * together with the marks, so that they are drawn once.
 */
import type { Drawing } from './drawing'
import { bandsOf, isDense, lineToken, toneToken } from './lines'

/**
 * More than this many points turns on sampling; the count is taken after undefined values are
 * dropped.
 */
const MOST_DRAWN = 1500

/** The lines, bars and dots; the first of them carries the bands and marks behind all. */
export function seriesOption({ setup, paint, words, place }: Drawing) {
  const { lines, marks = [] } = setup
  const bands = bandsOf(setup)
  const behind = bands.filter((band) => !band.onLine)
  // True when no band colours the line itself; only then may a single line have the fading area
  // below it.
  const isPlain = behind.length === bands.length

  return lines.map((line, index) => {
    const colour = paint(lineToken(line, index))
    // Null stays in as a gap in the line, while undefined is dropped, so its neighbours are
    // joined. `dataIndex` in the bubble therefore counts the points that are left.
    const points = line.points.filter(([, value]) => value !== undefined)
    // The end dot needs a value, so trailing nulls are passed over: for 3, 5, null it sits on 5.
    const last = points.findLast(([, value]) => value !== null)
    const bars = line.kind === 'bar'
    // Earlier lines lie on top: `z` is 5 for the first and 4 for the second.
    return {
      type: bars ? 'bar' : line.kind === 'dots' ? 'scatter' : 'line',
      name: line.name,
      data: points.map(([at, value]) => [place(at), value]),
      color: colour,
      z: 5 - index,
      ...(bars
        ? {
            stack: line.stack,
            barMaxWidth: 48,
            itemStyle: { borderRadius: line.stack ? 0 : [6, 6, 0, 0] },
            label: { show: !!line.labelled, position: 'top', ...words, fontWeight: 650, color: paint('--ink') },
          }
        : {
            smooth: 0.35,
            // More points than a screen is wide: those that shape the line are drawn.
            sampling: points.length > MOST_DRAWN ? 'lttb' : undefined,
            smoothMonotone: 'x',
            symbol: 'circle',
            symbolSize: line.kind === 'dots' ? 10 : 7,
            showSymbol: !!line.marked || line.kind === 'dots' || points.length === 1,
            lineStyle: { width: isDense(line) ? 1.4 : 2.4, type: line.dashed ? 'dashed' : 'solid' },
            areaStyle:
              lines.length === 1 && !line.dashed && isPlain && !isDense(line)
                ? {
                    opacity: 0.2,
                    color: {
                      type: 'linear',
                      x: 0,
                      y: 0,
                      x2: 0,
                      y2: 1,
                      colorStops: [
                        { offset: 0, color: colour },
                        { offset: 1, color: 'rgba(255,255,255,0)' },
                      ],
                    },
                  }
                : undefined,
            markPoint:
              last && line.kind !== 'dots' && !line.marked
                ? {
                    silent: true,
                    symbol: 'circle',
                    symbolSize: 11,
                    label: { show: false },
                    itemStyle: { color: colour, borderColor: paint('--card'), borderWidth: 2 },
                    data: [{ coord: [place(last[0]), last[1]] }],
                  }
                : undefined,
          }),
      ...(index === 0 && {
        markArea: {
          silent: true,
          data: behind.map(({ from = -1e12, to = 1e12, tone = 'good' }) => [
            { yAxis: from, itemStyle: { color: paint(toneToken(tone)), opacity: 0.13 } },
            { yAxis: to },
          ]),
        },
        markLine: {
          silent: true,
          symbol: 'none',
          lineStyle: { color: paint('--edge'), type: 'dashed' },
          label: { ...words, formatter: '{b}' },
          data: marks.map(({ at, label }) => ({ xAxis: place(at), name: label ?? '' })),
        },
      }),
    }
  })
}
