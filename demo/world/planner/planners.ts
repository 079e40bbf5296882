/*
 * Decides which activities a grown crop's planner has. For a key that inForce offers, plannerOf
 * tries the planner uploaded for a configuration, then the newest version that staff sent for a
 * property set; if nothing is found, rows are computed from the crop's stages. Uploads and copies
 * both end up in plannerVersions marked isOfStaff, and without that mark a version is history that
 * plannerOf passes over.
 */
import type {
  PlannerActivityRow,
  PlannerVersionRecord,
} from '../../../src/features/staff/first-framework/planner/backend'
import { ago, DAY, HOUR, newestFirst } from '../clock'
import { cropKind, cropKinds } from '../crops/crops'
import { propertySets } from '../crops/propertySets'
import { stagesOf } from '../crops/stages'
import { cropIn, inForce, keyOf, type Growing, type Whose } from '../knowledge/inForce'
import { earlierFile, finishParses, putInForce, sheets, startParse, type KnowledgeFile } from '../knowledge/parses'
import { Table } from '../table'
import { configuredPlanner } from './frameworkPlanners'
import { taskDetails } from './taskDetails'
import { PLANNER_TEXTS, tasksOfStage } from './tasks'

putInForce(earlierFile(PLANNER_TEXTS, 'planner-texts-2026', ago(64 * DAY)))

export interface PlannerVersion extends PlannerVersionRecord {
  set: string
  /** Sent since the demo began. */
  isOfStaff?: boolean
  rows: PlannerActivityRow[]
}

/** What the crop's calendar plans, as a spreadsheet has it. */
function rowsFor(whose: Whose): PlannerActivityRow[] {
  // A crop of unknown kind borrows the daily degree days of the first kind, so at least one kind
  // must exist.
  const { optimalGDD } = cropKind(cropIn(whose)) ?? cropKinds.all()[0]!
  return stagesOf(whose).flatMap(({ stageName, stageStartGDD, stageEndGDD }) =>
    tasksOfStage(stageName).map((task, index) => {
      const gdd = Math.round(stageStartGDD + (stageEndGDD - stageStartGDD) * (index ? 0.6 : 0.1))
      // Degree days become days at the crop's optimal daily gain: 440 at 20 a day is day 22, and
      // 22 / 7 rounded up is phase 4. Day 1 is the earliest.
      const day = Math.max(1, Math.round(gdd / optimalGDD))
      const { HOW, NEEDS, TIP, NOTE } = taskDetails[task] ?? {}
      return {
        DAY: day,
        PHASE: Math.ceil(day / 7),
        PRIORITY: index + 1,
        GDD_START: stageStartGDD,
        GDD_END: stageEndGDD,
        GDD_DAY: gdd,
        ACTIVITY_NAME: task,
        ACTIVITY_TYPE: index ? 'Care' : 'Main',
        PHYSIOLOGY: stageName,
        ...(HOW && { ACTIVITY_DESCRIPTION: `${task}_HOW` }),
        ...(NEEDS && { EQUIPMENTS_NEEDED: `${task}_NEEDS` }),
        ...(TIP && { TIP: `${task}_TIP` }),
        ...(NOTE && { COMMENTS: `${task}_NOTE` }),
      }
    }),
  )
}

/** On the plateau planners were written three times; the coast took one over. */
export const plannerVersions = new Table<PlannerVersion>('plannerVersions', () =>
  propertySets
    .find(({ stages }) => !!stages)
    .flatMap(({ _id: set, cropIdentifier, climaticZoneId, updatedViaCopy }) => {
      const rows = rowsFor(cropIdentifier)
      const version = (number: number, days: number, upTo = rows.length): PlannerVersion => ({
        _id: `planner-${number}-${set}`,
        set,
        uploadedOn: ago(days * DAY),
        rows: rows.slice(0, upTo),
      })
      if (updatedViaCopy) return [{ ...version(1, 95), updatedViaCopy }]
      // The newest version has all rows, the older ones only the first 12 and the first 4. Other
      // zones start without versions.
      return climaticZoneId === 'zone-western-plateau' ? [version(3, 20), version(2, 130, 12), version(1, 400, 4)] : []
    }),
)

export const plannerParse = (set: string) => `planner/${set}`

/**
 * Takes the set first and returns the callback that startParse needs. A file without a parsed
 * sheet gives a version with no rows, which plannerSent skips.
 */
export const addPlanner =
  (set: string) =>
  ({ uploadedOn, signedURL }: KnowledgeFile) =>
    void plannerVersions.insert({
      _id: `planner-${uploadedOn.getTime()}-${set}`,
      set,
      uploadedOn,
      isOfStaff: true,
      rows: sheets.get(signedURL)?.rows ?? [],
    })

/** The newest planner of one set comes along to another, and to the growers there. */
export function copyPlanner(from: string, to: string) {
  // Comes before the search so that uploads completed by it can be chosen as the newest.
  finishParses()
  const [newest] = newestFirst(
    plannerVersions.find(({ set }) => set === from),
    ({ uploadedOn }) => uploadedOn,
  )
  if (!newest) return
  const copiedOn = new Date()
  const updatedViaCopy = { copiedFrom: { propertyId: from }, copiedOn }
  const _id = `planner-${copiedOn.getTime()}-${to}`
  // The mark and the time of copying make this the newest staff version of the target set, even if
  // the source was a seeded one.
  plannerVersions.insert({ _id, set: to, uploadedOn: copiedOn, isOfStaff: true, rows: newest.rows, updatedViaCopy })
}

/** The newest one that staff have sent, under the key of its set. */
function plannerSent(key: string) {
  // Versions are matched by the key of their set, not its id, and an empty one cannot hide an
  // earlier one that has rows.
  const sent = plannerVersions.find(
    ({ set, isOfStaff, rows }) => !!isOfStaff && !!rows.length && keyOf(propertySets.get(set) ?? {}) === key,
  )
  return newestFirst(sent, ({ uploadedOn }) => uploadedOn)[0]?.rows
}

/** What staff have sent for a grown crop; else what its calendar plans. */
export function plannerOf(whose: Growing): PlannerActivityRow[] {
  finishParses()
  return inForce(whose, (key) => configuredPlanner(key, whose) ?? plannerSent(key)) ?? rowsFor(whose)
}

const COAST =
  'property-grape-sonaka_season-grape-forward-pruning-grape-sonaka_age-grape-forward-pruning-bearing-grape-sonaka_zone-west-coast'
// The same set id names the parse and tells addPlanner where the rows belong.
startParse(earlierFile(plannerParse(COAST), 'grape-sonaka-coast', ago(0)), addPlanner(COAST), 2 * HOUR)
