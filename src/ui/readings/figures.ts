import type { Reading, SensorCode } from '@/backend'
import { summaryOf } from '@/format'
import { formatValue, getUnit, readingDate } from './sensors'

/** A line of the table below a chart; without a value while it loads. */
export interface Figure {
  /** Text key. */
  name: string
  date?: string
  value?: string
}

/** A value with its unit; what is missing still tells its unit. */
export const valueText = (value: unknown, sensor: SensorCode) =>
  Number.isFinite(value) ? formatValue(value, sensor) : `— ${getUnit(sensor).trim()}`.trim()

type Write = (value: number | undefined) => string

export function extremeFigures(
  points: readonly Reading[] | undefined,
  write: Write,
  dateOf: (at?: Date) => string | undefined = readingDate,
): Figure[] {
  const { min, max, average } = summaryOf(points ?? [])
  const figure = (name: string, value?: number, date?: string): Figure => ({
    name,
    date,
    value: points && write(value),
  })
  return [
    figure('page_dashboard_minimum', min?.value, dateOf(min?.datetime)),
    figure('page_dashboard_maximum', max?.value, dateOf(max?.datetime)),
    figure('page_dashboard_average', average),
  ]
}

export function totalFigure(
  points: readonly Reading[] | undefined,
  write: Write,
  name = 'page_dashboard_V3_total',
): Figure {
  return { name, value: points && write(summaryOf(points).total) }
}
