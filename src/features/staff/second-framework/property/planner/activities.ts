/*
 * Turns planner rows into headed lists of labelled texts, with each value translated into the
 * language that is passed in.
 */
import { tCrop } from '@/texts'
import type { PlannerActivityRecord } from '../../backend'

const always: [keyof PlannerActivityRecord, string][] = [
  ['ACTIVITY_NAME', 'Activity Name:'],
  ['ACTIVITY_TYPE', 'Activity Type:'],
  ['ACTIVITY_DESCRIPTION', 'Description:'],
]
/**
 * Dropped for a row whose field is empty, whereas the labels above stay even then: a row without
 * COMMENTS has no such line.
 */
const ifGiven: typeof always = [
  ['EQUIPMENTS_NEEDED', 'Equipments Needed:'],
  ['COMMENTS', 'Comments:'],
]

/** In the given language, whatever the page speaks. */
export const activitiesIn = (language: string, rows: readonly PlannerActivityRecord[]) =>
  rows.map((row) => ({
    heading: { 'Day ': row.PERCENTAGE_DAY },
    details: [...always, ...ifGiven.filter(([field]) => row[field])].map(([field, label]) => ({
      label,
      text: String(tCrop(row[field] ?? '', language)),
    })),
  }))
