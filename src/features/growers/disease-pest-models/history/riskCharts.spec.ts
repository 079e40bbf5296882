/*
 * Checks how an index becomes a level, how answers of different form become chart points, and
 * which model codes have a chart. Loading runs against prepared answers, and the recorded calls
 * show which method was asked and with what arguments. The reading of answers is also tested
 * directly, with plain values.
 */
import { describe, expect, it, test } from 'vitest'
import { callsOf, answer } from '@/testing'
import type { HistoryMethods } from '../backend'
import { chartOf, historyOf, levelOf, loadHistory } from './riskCharts'

const valuesOf = (history: ReturnType<typeof historyOf>) => history.points.map(([, value]) => value)
/**
 * Month 2 is March, so day(31) is the last day of its month.
 */
const day = (date: number) => new Date(2026, 2, date)

// The values lie just below the medium bound, on it, and on the high bound: a bound belongs to the
// level it opens.
test.each([
  ['GRAPE_POWDERY_MILDEW', [29.9, 30, 60]],
  ['GRAPE_BOTRYTIS_BUNCH_ROT', [0.49, 0.5, 1]],
  ['TOMATO_LATE_BLIGHT', [1.99, 2, 4]],
])('levels of %s', (identifier, values) => {
  const { scale } = chartOf(identifier)!
  expect(values.map((value) => levelOf(value, scale))).toEqual(['Low', 'Medium', 'High'])
})

describe('histories', () => {
  const createdOn = day(1)

  it('asks for each disease by its own method and reads its own field', async () => {
    // GRAPE_POWDERY_MILDEW is not among these rows because its answer is an object with data and
    // forecast instead of a plain list; it is covered further down.
    const rows: [string, Exclude<keyof HistoryMethods, `get${string}`>, string][] = [
      ['GRAPE_BOTRYTIS_BUNCH_ROT', 'grapeBotrytisBunchRotAnalytics', 'index'],
      ['CHILLI_POWDERY_MILDEW', 'chilliPowderyMildewAnalytics', 'totalDSI'],
      ['EGGPLANT_POWDERY_MILDEW', 'eggplantPowderyMildewAnalytics', 'totalDSI'],
      ['CHILLI_EARLY_BLIGHT', 'chilliEarlyBlightAnalytics', 'dsi'],
      ['EGGPLANT_EARLY_BLIGHT', 'eggplantEarlyBlightAnalytics', 'dsi'],
      ['POTATO_EARLY_BLIGHT', 'potatoEarlyBlightAnalytics', 'dsi'],
      ['POTATO_LATE_BLIGHT', 'potatoLateBlightAnalytics', 'dsi'],
      ['TOMATO_EARLY_BLIGHT', 'tomatoEarlyBlightAnalytics', 'dsi'],
      ['TOMATO_LATE_BLIGHT', 'tomatoLateBlightAnalytics', 'dsi'],
    ]
    for (const [identifier, method, field] of rows) {
      answer({ [method]: [{ createdOn, [field]: 1.2 }] })
      // The period has an end, so the call must carry that day and not the present time.
      const period = { identifier, plot: 'plot-1', appliedOn: day(1), unappliedOn: day(9) }
      expect(valuesOf(await loadHistory(period))).toEqual([1.2])
      expect(callsOf(method)).toEqual([['plot-1', day(1), day(9)]])
    }
  })

  it('keeps botrytis within its scale and leaves out what has no value', () => {
    // Here -0.2 is raised to 0 and 2.3 lowered to the top of 1.5, while the text '0.7' is read as
    // a number. Undefined, 'none' and the null entry yield no point.
    const botrytis = [-0.2, 2.3, undefined, 'none', '0.7'].map((index) => ({ createdOn, index }))
    expect(valuesOf(historyOf([...botrytis, null] as never, chartOf('GRAPE_BOTRYTIS_BUNCH_ROT')!))).toEqual([
      0, 1.5, 0.7,
    ])
  })

  it('dates what is foreseen a day later', () => {
    const mildew = chartOf('GRAPE_POWDERY_MILDEW')!
    const data = [{ date: day(1), riskIndex: 40 }]
    // One day after 31 March must roll over into 1 April.
    const powderyIndexes = [{ date: day(31), riskIndex: 55 }]
    expect(historyOf({ data, forecast: { powderyIndexes } }, mildew)).toEqual({
      points: [[day(1), 40]],
      forecast: [[new Date(2026, 3, 1), 55]],
    })
    // A forecast that is absent leaves the field out, whereas an empty one stays an empty list, so
    // the two can be told apart.
    expect(historyOf({ data }, mildew).forecast).toBeUndefined()
    expect(historyOf({ data, forecast: { powderyIndexes: [] } }, mildew).forecast).toEqual([])
    expect(historyOf(undefined, mildew)).toEqual({ points: [] })
  })
})

// Every plain object inherits 'constructor', so a lookup that did not ask for own keys would find
// something there.
it('knows no chart for other codes', () =>
  expect(['GRAPE_NEMATODE', 'constructor'].map(chartOf)).toEqual([undefined, undefined]))
