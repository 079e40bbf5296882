/*
 * Reads, creates and corrects the diary entries of a grower. What a client sends first goes
 * through accepted, which checks rights, plots, values and photos and drops what is not to be
 * believed; record then stores the result. Because the check is finished before storing begins, a
 * refused entry leaves nothing behind. A correction also brings along the stored entry, which
 * widens what is allowed.
 */
import { randomUUID } from 'node:crypto'
import type { ActivityRecord } from '../../../src/backend/records'
import type { FarmDiaryMethods } from '../../../src/features/growers/farm-diary/backend'
import { hasForm } from '../../../src/features/growers/farm-diary/entry/activityTypes'
import type { Caller } from '../../protocol/caller'
import { storedPath } from '../../uploads/store'
import {
  type ActivityRow,
  noteWater,
  ownActivities,
  ownPlot,
  ownPlots,
  recordActivity,
  storedActivity,
} from '../../world'
import type { Handlers } from '../handlers'

/**
 * Looks for numbers below zero at any depth. NaN fails too, as it is not >= 0, while text, empty
 * values and dates pass: {cost: {amount: -1}} is refused, {cost: {amount: '-1'}} is not.
 */
const isFine = (value: unknown): boolean =>
  typeof value === 'number' ? value >= 0 : !value || typeof value !== 'object' || Object.values(value).every(isFine)

const photosOf = ({ observations = [] }: ActivityRecord) => observations.flatMap(({ attachments = [] }) => attachments)

/** Photos were there before, or lie in this store. */
const photoPath = (caller: Caller, address: string, before: string[]) =>
  before.includes(address) ? address : (storedPath(address) ?? caller.fail(400, 'activity_not_valid_error'))

/** The entry as it may be stored, or the call ends here. Nothing that can be worked out is taken on trust. */
function accepted(caller: Caller, sent: ActivityRecord, before?: ActivityRow): Omit<ActivityRecord, 'activityTotal'> {
  // Either right will do for scouting.
  if (sent?.type === 'SCOUTING') caller.need('ADD_FARM_EXPENSE', 'ADD_ACTIVITY_SCOUTING')
  else caller.need('ADD_FARM_EXPENSE')
  // The total is left out here, as the return type says, so a client cannot set it.
  const { activityTotal: _total, deletedAttachments: _deleted, ...record } = sent
  const isForFarm = record.type === 'MACHINE_PURCHASE' && !!record.farmLevelActivity
  // Plots the entry already had are kept without asking again; a newly added one has to be the
  // caller's own.
  const plotIds = isForFarm
    ? []
    : record.plotIds.map((id) => (before?.plotIds.includes(id) ? id : ownPlot(caller, id)._id))
  const photos = before ? photosOf(before) : []
  const isWhole =
    hasForm(record.type) &&
    (!before || before.type === record.type) &&
    record.activityDate instanceof Date &&
    (isForFarm || plotIds.length > 0) &&
    isFine(record)
  if (!isWhole) caller.fail(400, 'activity_not_valid_error')
  const observations = record.observations?.map(({ observation, attachments }) => ({
    observation,
    ...(attachments && { attachments: attachments.map((address) => photoPath(caller, address, photos)) }),
  }))
  return { ...record, ...(observations && { observations }), plotIds }
}

const ownActivity = (caller: Caller, id: string) =>
  ownActivities(caller.signedIn()).find(({ _id }) => _id === id) ?? caller.fail(404, 'activity_not_accessible_error')

/** Stores an entry, and answers with its id. */
function record(...given: Parameters<typeof recordActivity>) {
  const { _id, type, plotIds, activityDate } = recordActivity(...given)
  // Irrigation counts as water for each plot of the entry, on the day it happened and not the day
  // it was written down.
  if (type === 'IRRIGATION') for (const plotId of plotIds) noteWater(plotId, activityDate)
  return _id
}

export const farmDiary: Handlers<FarmDiaryMethods> = {
  getActivityById(id) {
    return storedActivity(ownActivity(this, id))
  },

  createNewActivity(sent) {
    const { _id: creator, customer = '' } = this.signedIn()
    return record({ _id: randomUUID(), customer, creator }, accepted(this, sent))
  },

  updateActivity(sent, id) {
    const before = ownActivity(this, id)
    // Id, customer and creator come from the stored entry, so a correction by somebody else does
    // not change who wrote it.
    const { _id, customer, creator } = before
    return record({ _id, customer, creator }, accepted(this, sent, before))
  },

  /** Those that are set aside come last: their entries still show them, and a late sale finds its plot. */
  getPlotsAvailableForFarms() {
    return ownPlots(this.signedIn())
      .toSorted((a, b) => Number(b.isActive) - Number(a.isActive))
      .map(({ _id, name }) => ({ _id, name }))
  },
}
