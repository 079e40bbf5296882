import type { PlannerActivityRow } from './backend'

type Field = keyof PlannerActivityRow

const limits: [Field, string][] = [
  ['GDD_START', 'Start GDD'],
  ['GDD_END', 'End GDD'],
  ['GDD_DAY', 'Day GDD'],
]

/** "Start GDD: 120, End GDD: 300": those that are given, and are not 0. */
export const degreeDays = (row: PlannerActivityRow) =>
  limits
    .filter(([field]) => row[field] && Number(row[field]) !== 0)
    .map(([field, label]) => `${label}: ${row[field]!}`)
    .join(', ')

/** Labels; the marked fields hold keys of planner texts. */
const fields: [Field, string, 'key'?][] = [
  ['ACTIVITY_NAME', 'Activity name:', 'key'],
  ['ACTIVITY_TYPE', 'Activity type:'],
  ['ACTIVITY_DESCRIPTION', 'Description:', 'key'],
  ['EQUIPMENTS_NEEDED', 'Equipments needed:', 'key'],
  ['TIP', 'Tip:', 'key'],
  ['COMMENTS', 'Comment:', 'key'],
  ['SENSORS', 'Sensors:'],
  ['PHYSIOLOGY', 'Physiology:', 'key'],
  ['ENTITLEMENT', 'Entitlement:'],
  ['DISEASE_IDENTIFIER', 'Diseases:'],
  ['PEST_IDENTIFIER', 'Pests:'],
]

/** Name and type always, the others where they say something. */
export const detailsOf = (row: PlannerActivityRow, wordsOf: (key: string) => string) =>
  fields
    .map(([field, label, isKey]) => {
      const text = String(row[field] ?? '')
      return { label, text: isKey && text ? wordsOf(text) : text }
    })
    .filter(({ text }, at) => at < 2 || text)
