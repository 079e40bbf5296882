import { call, type Answer } from '@/backend'
import { now } from '@/format'
import type { ChartPoint } from '@/ui/charts'
import type { AppliedModelPeriod, HistoryMethods } from '../backend'

/** From which index a risk is medium and high, and how far it goes. The words stand at `words`. */
interface Scale {
  medium: number
  high: number
  top: number
  splits: number
  words: Record<number, string>
}

const ten: Scale = { medium: 30, high: 60, top: 100, splits: 10, words: { 10: 'Low', 30: 'Medium', 60: 'High' } }
const decimal: Scale = { medium: 0.5, high: 1, top: 1.5, splits: 3, words: { 0: 'Low', 0.5: 'Medium', 1: 'High' } }
/** A line every 2. */
const one: Scale = { medium: 2, high: 4, top: 5, splits: 2.5, words: { 0: 'Low', 2: 'Medium', 4: 'High' } }

type Method = Exclude<keyof HistoryMethods, `get${string}`>

interface RiskChart {
  method: Method
  value: 'riskIndex' | 'index' | 'totalDSI' | 'dsi'
  scale: Scale
  /** Its index runs over either end. */
  isCut?: true
}

/** The diseases of which a history is kept, by the model's code. */
const charts: Record<string, RiskChart> = {
  GRAPE_POWDERY_MILDEW: { method: 'grapePowderyMildewAnalytics', value: 'riskIndex', scale: ten },
  GRAPE_BOTRYTIS_BUNCH_ROT: { method: 'grapeBotrytisBunchRotAnalytics', value: 'index', scale: decimal, isCut: true },
  CHILLI_POWDERY_MILDEW: { method: 'chilliPowderyMildewAnalytics', value: 'totalDSI', scale: ten },
  EGGPLANT_POWDERY_MILDEW: { method: 'eggplantPowderyMildewAnalytics', value: 'totalDSI', scale: ten },
  CHILLI_EARLY_BLIGHT: { method: 'chilliEarlyBlightAnalytics', value: 'dsi', scale: one },
  EGGPLANT_EARLY_BLIGHT: { method: 'eggplantEarlyBlightAnalytics', value: 'dsi', scale: one },
  POTATO_EARLY_BLIGHT: { method: 'potatoEarlyBlightAnalytics', value: 'dsi', scale: one },
  POTATO_LATE_BLIGHT: { method: 'potatoLateBlightAnalytics', value: 'dsi', scale: one },
  TOMATO_EARLY_BLIGHT: { method: 'tomatoEarlyBlightAnalytics', value: 'dsi', scale: one },
  TOMATO_LATE_BLIGHT: { method: 'tomatoLateBlightAnalytics', value: 'dsi', scale: one },
}

export const chartOf = (identifier: string) => (Object.hasOwn(charts, identifier) ? charts[identifier] : undefined)

export const levelOf = (value: number, { medium, high }: Scale) =>
  value >= high ? 'High' : value >= medium ? 'Medium' : 'Low'

export interface RiskHistory {
  points: ChartPoint[]
  /** Only where the backend looks ahead. */
  forecast?: ChartPoint[]
}

/** Answers differ in form and names; what has no day or no value is left out. */
export function historyOf(answer: Answer<Method> | undefined, { value, scale, isCut }: RiskChart): RiskHistory {
  const pointsOf = (list: unknown, daysLater = 0) =>
    (Array.isArray(list) ? list : []).flatMap((entry: Record<string, unknown> | null): ChartPoint[] => {
      const at = new Date((entry?.date ?? entry?.createdOn) as Date)
      const index = Number.parseFloat(String(entry?.[value]))
      if (Number.isNaN(+at) || Number.isNaN(index)) return []
      at.setDate(at.getDate() + daysLater)
      return [[at, isCut ? Math.min(Math.max(index, 0), scale.top) : index]]
    })
  if (!answer || Array.isArray(answer)) return { points: pointsOf(answer) }
  const { data, forecast } = answer
  // What is foreseen bears the day before.
  return { points: pointsOf(data), ...(forecast && { forecast: pointsOf(forecast.powderyIndexes, 1) }) }
}

/** How the risk went from the day the model was applied until it was removed, or until now. */
export async function loadHistory({ identifier, plot, appliedOn, unappliedOn }: AppliedModelPeriod) {
  const chart = chartOf(identifier)!
  return historyOf(await call(chart.method, plot, appliedOn, unappliedOn ?? now()), chart)
}
