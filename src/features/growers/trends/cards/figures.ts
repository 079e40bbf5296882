/*
 * Turns a series into the rows of figures of a card: name, date and formatted value. An
 * accumulated kind gives its sum and the required amount, others their lowest and highest reading;
 * the average follows, then a total where the kind has one.
 */
import { formatAs, roundOf, summaryOf, type DateLike } from '@/format'
import { t } from '@/texts'
import { rainfallUnit } from '@/ui/readings'
import type { Kind } from './kinds'
import type { Series } from './series'

export interface Figure {
  name: string
  date?: string
  value: string
}

/** "March 5, 2024 3:07 PM" */
const moment = (at?: DateLike) => formatAs('MMMM D, YYYY h:mm A', at)

/** Light rain is less than a hundredth of an inch. */
export const valueText = (value: number | undefined, { isRain }: Kind) =>
  isRain && rainfallUnit.value === 'INCHES' && Number.isFinite(value) ? value!.toFixed(3) : roundOf(value)

export function figuresOf(series: Series, kind: Kind): Figure[] {
  const { accumulated, total: totalOf } = kind
  const { points, required } = series
  // Without a min the accumulated figure gets no value, whatever the total is.
  const { min, max, total, average } = summaryOf(points)
  const figure = (name: string, value?: number, date?: Date) => ({
    name: t(`page_analyticsDashboard_${name}`),
    date: moment(date),
    value: valueText(value, kind),
  })
  // Undefined leaves the row out, while a sum of 0 is shown.
  const sum = totalOf?.(series)
  return [
    ...(accumulated
      ? [
          figure('ch_accumulated', min && total, points.at(-1)?.datetime),
          ...(required === undefined ? [] : [{ ...figure('ch_required'), value: String(required) }]),
        ]
      : [figure('min', min?.value, min?.datetime), figure('max', max?.value, max?.datetime)]),
    figure('avg', average),
    ...(sum === undefined ? [] : [figure('total', sum)]),
  ]
}
