import type { EChartsCoreOption } from 'echarts/core'
import { formatAs } from '@/format'
import { axisNumber, lineTone, toneToken, type ChartHit, type ChartRange, type ChartSetup, type Moment } from './lines'

export type Paint = (token: string) => string

const momentText = (at: Moment, pattern: string) => formatAs(pattern, at) ?? String(at)

/** Text stays text: the bubble is built of nodes, never of markup. */
function bubble(lines: string[]) {
  const box = document.createElement('div')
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
  const left = x > viewSize[0] / 2 ? x - width - 20 : x + 20
  return [Math.max(4, Math.min(left, viewSize[0] - width - 4)), Math.max(4, y - height - 40)]
}

/** Lines at even distances, where the range can be parted into whole numbers. */
function evenStep({ min, max }: ChartRange, splits?: number) {
  if (min === undefined || max === undefined) return undefined
  if (!splits && max - min <= 2) return (max - min) / 4
  const steps = (splits ? [splits] : [4, 5, 3, 6]).map((parts) => (max - min) / parts)
  return splits ? steps[0] : (steps.find((step) => step % 5 === 0) ?? steps.find(Number.isInteger))
}

export function chartOption(setup: ChartSetup, paint: Paint): EChartsCoreOption {
  const { lines, bands = [], marks = [], axis = 'time', range = {}, splits, unit, zoom = true } = setup
  const valueText = setup.valueText ?? axisNumber
  const hitText = setup.hitText ?? defaultHit(setup)
  const sliderText =
    setup.sliderText ?? setup.timeText ?? ((at: Moment) => momentText(at, axis === 'time' ? 'D MMM\nh:mm A' : 'D MMM'))
  const words = { color: paint('--ink-soft'), fontSize: 12, fontFamily: paint('--face') }
  const isTime = axis === 'time'
  const step = evenStep(range, splits)

  const moments = isTime ? [] : [...new Set(lines.flatMap(({ points }) => points.map(([at]) => at)).map(String))]
  const original = new Map(isTime ? [] : lines.flatMap(({ points }) => points.map(([at]) => [String(at), at] as const)))
  const place = (at: Moment) => (isTime ? +new Date(at) : String(at))
  const momentAt = (x: unknown) => (isTime ? (x as number) : (original.get(String(x)) ?? String(x)))

  const onLine = bands.filter((band) => band.onLine)
  const behind = bands.filter((band) => !band.onLine)
  const timeLabel = setup.timeText ?? ((at: Moment) => momentText(at, 'MMM\nD'))

  const series = lines.map((line, index) => {
    const colour = paint(toneToken(lineTone(line, index)))
    const points = line.points.filter(([, value]) => value !== undefined)
    const last = points.findLast(([, value]) => value !== null)
    const bars = line.kind === 'bar'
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
            smoothMonotone: 'x',
            symbol: 'circle',
            symbolSize: line.kind === 'dots' ? 10 : 7,
            showSymbol: !!line.marked || line.kind === 'dots' || points.length === 1,
            lineStyle: { width: 2.4, type: line.dashed ? 'dashed' : 'solid' },
            areaStyle:
              lines.length === 1 && !line.dashed && !onLine.length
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

  return {
    series,
    animationDuration: 400,
    textStyle: words,
    grid: { left: 8, right: 14, top: unit ? 6 : 14, bottom: zoom ? 62 : 8, outerBoundsMode: 'same' },
    xAxis: {
      type: axis,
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
    tooltip: {
      trigger: 'axis',
      position: besidePointer,
      padding: [8, 12],
      backgroundColor: paint('--notice'),
      borderWidth: 0,
      textStyle: { ...words, fontSize: 14, color: paint('--on-brand') },
      axisPointer: { type: 'line', lineStyle: { color: paint('--brand-ink'), width: 1.5 } },
      formatter: (pointed: { value: [unknown, number | null]; seriesIndex: number; dataIndex: number }[]) => {
        const hits = pointed.flatMap(({ value: [x, value], seriesIndex, dataIndex }) =>
          value === null || value === undefined
            ? []
            : [{ at: momentAt(x), value, name: lines[seriesIndex]?.name, line: seriesIndex, index: dataIndex }],
        )
        return hits.length ? bubble(hitText(hits)) : ''
      },
    },
    dataZoom: zoom
      ? [
          { type: 'inside', start: 0, end: 100, zoomOnMouseWheel: 'ctrl', preventDefaultMouseMove: false },
          {
            type: 'slider',
            start: 0,
            end: 100,
            height: 30,
            bottom: 14,
            left: 78,
            right: 78,
            borderColor: 'transparent',
            borderRadius: 8,
            backgroundColor: paint('--well'),
            fillerColor: `${paint('--good')}30`,
            dataBackground: { lineStyle: { opacity: 0.3 }, areaStyle: { opacity: 0.1 } },
            selectedDataBackground: {
              lineStyle: { color: paint('--good') },
              areaStyle: { color: paint('--good'), opacity: 0.3 },
            },
            handleSize: 30,
            handleIcon: 'path://M-7,0a7,7 0 0 1 14,0v16a7,7 0 0 1 -14,0z',
            handleStyle: {
              color: paint('--card'),
              borderColor: paint('--edge'),
              shadowBlur: 4,
              shadowColor: 'rgba(0,0,0,0.25)',
            },
            moveHandleSize: 0,
            brushSelect: false,
            handleLabel: { show: true },
            textStyle: { ...words, fontSize: 11, lineHeight: 14 },
            labelFormatter: (value: number, text: string) => sliderText(isTime ? value : momentAt(text)),
          },
        ]
      : [],
  }
}
