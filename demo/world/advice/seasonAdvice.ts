/*
 * Rebuilds the advice a plot would have had on the past days of a crop cycle, from weather, soil
 * readings and risk models. pastAdvice sets the span of days and joins three sources: rain day by
 * day, water, and weekly risks. The result is grouped by source and not sorted by time, so a
 * caller that needs a timeline has to sort it.
 */
import { DAY, HOUR, dayNumber, dayStart } from '../clock'
import type { CropCycle } from '../crops/crops'
import type { RiskModel } from '../crops/riskModels'
import type { PlotRow } from '../land/plots'
import { requiredModels, warningModels } from '../models/ofPlots'
import { riskAt } from '../models/risk'
import { wateredOn } from '../planner/done'
import { irrigationsOf } from '../weather/ground'
import { rainWord } from '../weather/rain'
import { chance, firstDay, numberOf, weatherOfDay } from '../weather/weather'
import { dryMornings, mmFrom, soilKnown } from './irrigation'

/** What the service told on past days, and what it keeps telling of a plot. */
export type PastAdvice = { day: number; time: Date } & (
  | { kind: 'water'; mm: number; givenOn?: Date }
  | { kind: 'rain'; mm: number }
  | { kind: 'rain ahead'; start: number; end: number; mm: number; isClose: boolean }
  | { kind: 'after rain' }
  | { kind: 'risk'; model: RiskModel }
)

/** How far back anybody remembers single forecasts and risks. */
const REMEMBERED = 45

const at = (day: number, hour: number) => new Date(dayStart(day).getTime() + hour * HOUR)

/**
 * Only spells that are over and brought at least 1 mm count. A recent one that rainWord has a word
 * for also gets two warnings: six hours ahead, but not before midnight of its day (a start at
 * 04:00 gives 00:00), and half an hour ahead.
 */
function rainOf(plot: PlotRow, day: number, today: number): PastAdvice[] {
  return weatherOfDay(plot.place, day)
    .spells.filter(({ end, mm }) => mm >= 1 && end < Date.now())
    .flatMap(({ start, end, mm }): PastAdvice[] => {
      const fallen: PastAdvice = { kind: 'rain', day, time: new Date(end), mm }
      if (day < today - REMEMBERED || !rainWord(mm)) return [fallen]
      const spell = { start, end, mm }
      return [
        {
          kind: 'rain ahead',
          day,
          time: new Date(Math.max(at(day, 0).getTime(), start - 6 * HOUR)),
          ...spell,
          isClose: false,
        },
        { kind: 'rain ahead', day, time: new Date(start - HOUR / 2), ...spell, isClose: true },
        fallen,
        ...(mm >= 15 && day + 1 < today ? [{ kind: 'after rain' as const, day: day + 1, time: at(day + 1, 7) }] : []),
      ]
    })
}

/** The soil is known for two months; before that growers watered by habit. Nobody knows it while no sensor measures it. */
function waterOf(plot: PlotRow, cycle: CropCycle, first: number, last: number): PastAdvice[] {
  const measured = soilKnown(cycle)
  if (!measured) return []
  // Splits the span in two: for a crop begun 100 days ago, the first 41 days come from habit and
  // the last 59 from irrigations and dry mornings.
  const known = Math.min(last, Math.max(first, dayNumber(Date.now() - 59 * DAY)))
  const habit = Array.from({ length: Math.max(0, known - first) }, (_, index) => first + index)
    .filter((day) => chance(33, day + numberOf(plot._id)) < 0.45)
    .map((day) => ({ day, time: at(day, 5), mm: 9 + 8 * chance(34, day), givenOn: at(day, 5) }))
  const watered = irrigationsOf(plot._id, dayStart(known), dayStart(last)).map(({ start, mm }) => ({
    day: dayNumber(start),
    time: start,
    mm,
    givenOn: start,
  }))
  // Of these there were alerts, too.
  const dry = (cycle.harvestDate ? [] : dryMornings(plot, known, last)).map(({ datetime, litres }) => ({
    day: dayNumber(datetime),
    time: datetime,
    mm: mmFrom(plot, litres),
    givenOn: wateredOn(plot._id, dayNumber(datetime)),
  }))
  // One entry per day: a later list replaces an earlier one, so a dry morning wins over a recorded
  // irrigation, and that over habit.
  const byDay = new Map([...habit, ...watered, ...dry].map((advice) => [advice.day, advice]))
  return [...byDay.values()]
    .filter(({ time }) => Number(time) >= measured.from && time <= measured.to)
    .map((advice) => ({ kind: 'water', ...advice }))
}

/** Risks are looked at once a week. A model that doesn't belong there may have been switched on by hand. */
export function pastRisks(plot: PlotRow, first: number, last: number) {
  const models = warningModels(plot)
  const strange = models.find((model) => !requiredModels(plot).includes(model))
  // Gives 1 to 7, never 0, so the latest look lies before the last day: a difference of 10 gives
  // 15 % 7 = 1, one of 9 gives 7.
  const sinceLook = (last - firstDay + 5) % 7 || 7
  const weeks = Array.from({ length: 6 }, (_, week) => last - sinceLook - 7 * week).filter((day) => day >= first)
  return weeks.flatMap((day, week) =>
    models
      .filter((model) => (model === strange && !week) || riskAt(plot.place, model, at(day, 18)) === 'HIGH')
      .map((model) => ({ kind: 'risk' as const, day, time: at(day, 6), model })),
  )
}

export function pastAdvice(plot: PlotRow, cycle: CropCycle): PastAdvice[] {
  const today = dayNumber(Date.now())
  const first = dayNumber(cycle.transplantedOn ?? cycle.createdOn)
  // The last day itself is left out, so a crop begun today has no past advice yet.
  const last = Math.min(today, dayNumber(cycle.harvestDate ?? Date.now()))
  const days = Array.from({ length: Math.max(0, last - first) }, (_, index) => first + index)
  return [
    ...days.flatMap((day) => rainOf(plot, day, today)),
    ...waterOf(plot, cycle, first, last),
    ...(cycle.harvestDate ? [] : pastRisks(plot, first, last)),
  ]
}
