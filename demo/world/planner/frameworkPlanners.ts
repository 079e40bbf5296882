/*
 * Keeps one planner for each crop configuration, with activities placed at a percentage of the
 * season. The table starts with computed activities for export varieties and copied
 * configurations, and uploaded workbooks are added under the configuration's id. configuredPlanner
 * turns the percentages into degree days for a grown crop, but only for uploaded planners.
 */
import type { PlannerActivityRow } from '../../../src/features/staff/first-framework/planner/backend'
import type { PlannerActivityRecord } from '../../../src/features/staff/second-framework/backend'
import { ago, DAY } from '../clock'
import { cropConfigurations } from '../crops/cropConfigurations'
import { stagesOf } from '../crops/stages'
import type { Growing } from '../knowledge/inForce'
import { earlierFile, type KnowledgeFile, type SheetRow } from '../knowledge/parses'
import { Table } from '../table'
import { taskDetails } from './taskDetails'
import { tasksOfStage } from './tasks'

interface FrameworkPlanner {
  /** Of the configuration. */
  _id: string
  /** Sent since the demo began. */
  isOfStaff?: boolean
  rows: PlannerActivityRecord[]
  file: KnowledgeFile
}

/** The activities of the season. */
export function usualActivities(crop: string): PlannerActivityRecord[] {
  const stages = stagesOf(crop)
  // The end of the last stage is the length of the season, so the stages must be in order and not
  // empty.
  const whole = stages.at(-1)!.stageEndGDD
  return stages.flatMap(({ stageName, stageStartGDD, stageEndGDD }) =>
    tasksOfStage(stageName).map((task, at) => {
      const { HOW, NEEDS, NOTE } = taskDetails[task] ?? {}
      // The first task of a stage falls a tenth of the way in, the others at 60 percent. For a
      // stage from 200 to 600 in a season of 2000 that is 240 and 440, or 12 and 22 percent.
      const gdd = stageStartGDD + (stageEndGDD - stageStartGDD) * (at ? 0.6 : 0.1)
      return {
        PERCENTAGE_DAY: Math.round((1000 * gdd) / whole) / 10,
        ACTIVITY_NAME: task,
        ACTIVITY_TYPE: at ? 'Care' : 'Main',
        ACTIVITY_DESCRIPTION: HOW ? `${task}_HOW` : task,
        ...(NEEDS && { EQUIPMENTS_NEEDED: `${task}_NEEDS` }),
        ...(NOTE && { COMMENTS: `${task}_NOTE` }),
      }
    }),
  )
}

/** Those for other countries are planned in detail, and what was copied from them. */
export const frameworkPlanners = new Table<FrameworkPlanner>('frameworkPlanners', () =>
  cropConfigurations
    .find(({ varietyClass, copyDetails }) => varietyClass === 'EXPORT' || !!copyDetails)
    .map(({ _id, cropIdentifier, varietyIdentifier }) => ({
      _id,
      rows: usualActivities(cropIdentifier),
      file: earlierFile(_id, `planner-${varietyIdentifier.toLowerCase()}`, ago(40 * DAY)),
    })),
)

/** A workbook with the columns of an activity. */
export const addFrameworkPlanner = (_id: string, file: KnowledgeFile, rows: SheetRow[]) =>
  void frameworkPlanners.insert({
    _id,
    isOfStaff: true,
    file,
    rows: rows
      .filter(({ ACTIVITY_NAME }) => !!ACTIVITY_NAME)
      .map((row) => ({ ...row, PERCENTAGE_DAY: row.PERCENTAGE_DAY ?? '' })),
  })

/** What growers do by it: their days follow from the degree days of the season. */
export function configuredPlanner(configuration: string, whose: Growing): PlannerActivityRow[] | undefined {
  const planner = frameworkPlanners.get(configuration)
  // Returning undefined, also for a planner without rows, lets plannerOf go on to its next source.
  if (!planner?.isOfStaff || !planner.rows.length) return undefined
  const whole = stagesOf(whose).at(-1)!.stageEndGDD
  // With a season of 1800, 12.5 percent becomes 225. A blank or unreadable percentage counts as 0
  // and is raised to 1.
  return planner.rows.map(({ PERCENTAGE_DAY, ...row }) => ({
    ...row,
    GDD_DAY: Math.max(1, Math.round((whole * (Number(PERCENTAGE_DAY) || 0)) / 100)),
  }))
}
