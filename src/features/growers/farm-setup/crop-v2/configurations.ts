import type { CropV2PropertyRecord } from '@/backend'
import type { LocatedPlot, PlotLocation } from './backend'

const ANY = 'DEFAULT'
const FEET_PER_METRE = 3.281

/** Nothing where the record says nothing of it. */
function ageText({ ageMin, ageMax }: CropV2PropertyRecord) {
  if (ageMin === undefined && ageMax === undefined) return ''
  if (ageMax === undefined) return `from ${ageMin ?? ''} years`
  return ageMin === undefined ? `up to ${ageMax} years` : `${ageMin} to ${ageMax} years`
}

/** What is asked of a variety, from the top down. */
const questions = [
  { name: 'selectedVarietyType', of: (row: CropV2PropertyRecord) => row.varietyType ?? '' },
  { name: 'selectedVarietyClass', of: (row: CropV2PropertyRecord) => row.varietyClass ?? '' },
  { name: 'selectedVarietySeason', of: (row: CropV2PropertyRecord) => row.season ?? '' },
  { name: 'selectedVarietyAge', of: ageText },
] as const
export type QuestionName = (typeof questions)[number]['name']
export type Answers = Partial<Record<QuestionName, string>>

interface Question {
  name: QuestionName
  options: string[]
  /** The answers above: with others, this is another question. */
  under: string
}

/**
 * The questions that the answers so far lead to, and the configurations that are left once all are answered. A
 * question with one possible answer is not asked. A configuration that says nothing about it fits every answer.
 */
export function narrow(configurations: CropV2PropertyRecord[], answers: Answers) {
  const asked: Question[] = []
  const given: string[] = []
  let candidates = configurations
  for (const { name, of } of questions) {
    const options = [...new Set(candidates.map(of))].filter(Boolean)
    if (options.length > 1) asked.push({ name, options, under: given.join('|') })
    const answer = options.length > 1 ? answers[name] : (options[0] ?? '')
    if (answer === undefined || (answer && !options.includes(answer))) return { asked, candidates: [] }
    given.push(answer)
    const isExact = (row: CropV2PropertyRecord) => of(row) === answer
    candidates = [...candidates.filter(isExact), ...candidates.filter((row) => !of(row) && !isExact(row))]
  }
  return { asked, candidates }
}

/** A new answer leaves nothing of what was answered below it. */
export function answer(answers: Answers, name: QuestionName, value: string): Answers {
  const above = questions.slice(
    0,
    questions.findIndex((question) => question.name === name),
  )
  return { ...Object.fromEntries(above.map((question) => [question.name, answers[question.name]])), [name]: value }
}

const isEverywhere = ({ country, state, district }: CropV2PropertyRecord) =>
  country === ANY && state === ANY && district === ANY

/** From the plot's own district to the world; last, when nothing else is known, what is meant for other places. */
function tiersOf(candidates: CropV2PropertyRecord[], location: PlotLocation | undefined): CropV2PropertyRecord[][] {
  const everywhere = candidates.filter(isEverywhere)
  if (!location?.country) return [everywhere]
  const fits = (country?: string, state?: string, district?: string) =>
    candidates.filter((row) => row.country === country && row.state === state && row.district === district)
  const near = [
    fits(location.country, location.state, location.district),
    fits(location.country, location.state, ANY),
    fits(location.country, ANY, ANY),
    everywhere,
  ]
  return [...near, candidates.filter((row) => !near.flat().includes(row))]
}

const isAnyHeight = ({ elevationMin, elevationMax }: CropV2PropertyRecord) =>
  elevationMin === ANY && elevationMax === ANY

const holds = ({ elevationMin, elevationMax }: CropV2PropertyRecord, feet: number) =>
  typeof elevationMin === 'number' && elevationMin <= feet && (typeof elevationMax !== 'number' || feet <= elevationMax)

/**
 * The configuration that fits a plot best. A nearer place wins over a better height: the district's configuration for
 * any height comes before the state's for just this one.
 */
export function findCorrectConfig(
  candidates: CropV2PropertyRecord[],
  { location, elevation }: Pick<LocatedPlot, 'location' | 'elevation'>,
): CropV2PropertyRecord | undefined {
  // Plots whose height nobody has looked up stand at 0 m.
  const feet = elevation ? Math.round(elevation * FEET_PER_METRE) : undefined
  for (const tier of tiersOf(candidates, location)) {
    const banded = feet === undefined ? undefined : tier.find((row) => !isAnyHeight(row) && holds(row, feet))
    const found = banded ?? tier.find(isAnyHeight)
    if (found) return found
  }
  return undefined
}
