/*
 * Turns a chart's setup into the option object that ECharts draws. `drawingOf` first gathers
 * colours, type and the mapping of moments; series, bubble and slider are then built from that
 * same object, so that they agree on where a moment stands. The axes, and the colouring of lines
 * by bands, are put together here.
 */
import type { EChartsCoreOption } from 'echarts/core'
import { bubbleOption } from './bubble'
import { drawingOf, momentText, type Paint } from './drawing'
import { axisNumber, bandsOf, toneToken, type ChartRange, type ChartSetup, type Moment } from './lines'
import { seriesOption } from './series'
import { sliderOption } from './slider'

/** Lines at even distances, where the range can be parted into whole numbers. */
function evenStep({ min, max }: ChartRange, splits?: number) {
  if (min === undefined || max === undefined) return undefined
  // A tight range of 4 to 5 gets steps of 0.25, since whole numbers would leave it almost without
  // lines.
  if (!splits && max - min <= 2) return (max - min) / 4
  const steps = (splits ? [splits] : [4, 5, 3, 6]).map((parts) => (max - min) / parts)
  // For 0 to 30 the steps are 7.5, 6, 10 and 5, and 10 wins as the first multiple of five. For 12
  // to 19 none is whole, so the result is undefined.
  return splits ? steps[0] : (steps.find((step) => step % 5 === 0) ?? steps.find(Number.isInteger))
}

const WEEK = 7 * 86_400_000

function spanOf(lines: ChartSetup['lines']) {
  // Only the first and last point of a line are read, so points must be in order of time. Without
  // points the span is -Infinity, which counts as short.
  const ends = lines.flatMap(({ points }) =>
    [points[0], points.at(-1)].flatMap((point) => (point ? +new Date(point[0]) : [])),
  )
  return Math.max(...ends) - Math.min(...ends)
}

export function chartOption(setup: ChartSetup, paint: Paint): EChartsCoreOption {
  const { lines, axis = 'time', range = {}, splits, unit, zoom = true, valueText = axisNumber } = setup
  const drawing = drawingOf(setup, paint)
  const { words, isTime, moments, momentAt } = drawing
  const step = evenStep(range, splits)
  // `bandsOf` clears `onLine` when a line is dense, so those bands move behind the lines and
  // `visualMap` stays undefined.
  const onLine = bandsOf(setup).filter((band) => band.onLine)
  // The default serves category axes; a time axis without `timeText` uses the templates below.
  const timeLabel = setup.timeText ?? ((at: Moment) => momentText(at, 'MMM\nD'))

  return {
    series: seriesOption(drawing),
    animationDuration: 400,
    textStyle: words,
    grid: { left: 8, right: 14, top: unit ? 6 : 14, bottom: zoom ? 62 : 8, outerBoundsMode: 'same' },
    xAxis: {
      type: axis,
      // Weeks, not every third or fourth day.
      splitNumber: isTime && spanOf(lines) > 2 * WEEK ? 3 : undefined,
      data: isTime ? undefined : moments,
      boundaryGap: lines.some(({ kind }) => kind === 'bar'),
      axisLine: { lineStyle: { color: paint('--line') } },
      axisTick: { show: false },
      axisLabel: {
        ...words,
        lineHeight: 15,
        margin: 10,
        hideOverlap: true,
        formatter:
          isTime && !setup.timeText
            ? { year: '{MMM}\n{d}', month: '{MMM}\n{d}', day: '{MMM}\n{d}', hour: '{h} {A}', minute: '{h}:{mm}' }
            : (x: unknown) => timeLabel(momentAt(x)),
      },
    },
    yAxis: {
      type: 'value',
      min: range.min,
      max: range.max,
      scale: range.min === undefined && !lines.some(({ kind }) => kind === 'bar'),
      splitNumber: splits ?? 4,
      interval: step,
      name: unit,
      nameLocation: 'end',
      nameTextStyle: { ...words, align: 'right', padding: [0, 4, 0, 0] },
      nameGap: 12,
      axisLabel: {
        ...words,
        lineHeight: 14,
        formatter: valueText,
        // Ends that no even step meets would crowd the labels beside them.
        ...(!step && { showMinLabel: false, showMaxLabel: false }),
      },
      splitLine: { lineStyle: { color: paint('--line') } },
    },
    visualMap: onLine.length
      ? {
          type: 'piecewise',
          show: false,
          dimension: 1,
          pieces: onLine.map(({ from = -1e9, to = 1e9, tone = 'bad' }) => ({
            gt: from,
            lte: to,
            color: paint(toneToken(tone)),
          })),
          outOfRange: { color: paint('--brand') },
        }
      : undefined,
    tooltip: bubbleOption(drawing),
    dataZoom: zoom ? sliderOption(drawing) : [],
  }
}
