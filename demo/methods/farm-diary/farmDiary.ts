import { randomUUID } from 'node:crypto'
import type { ActivityRecord } from '../../../src/backend/records'
import type { FarmDiaryMethods } from '../../../src/features/farm-diary/backend'
import { activityTotal } from '../../../src/features/farm-diary/entry/activityTotal'
import { hasForm } from '../../../src/features/farm-diary/entry/activityTypes'
import type { Caller } from '../../protocol/caller'
import { type ActivityRow, ownActivities, ownPlot, ownPlots, recordActivity, storedActivity } from '../../world'
import type { Handlers } from '../handlers'

const isFine = (value: unknown): boolean =>
  typeof value === 'number' ? value >= 0 : !value || typeof value !== 'object' || Object.values(value).every(isFine)

/** Photos come from this store, or were there before. */
const isPhoto = (address: unknown, before: string[]) =>
  typeof address === 'string' && (before.includes(address) || /^(https?:\/\/[^/]+)?\/uploads\/[\w.-]+$/.test(address))

/** The entry as it may be stored, or the call ends here. Nothing that can be worked out is taken on trust. */
function accepted(caller: Caller, sent: ActivityRecord, before?: ActivityRow): ActivityRecord {
  if (sent?.type === 'SCOUTING') caller.need('ADD_FARM_EXPENSE', 'ADD_ACTIVITY_SCOUTING')
  else caller.need('ADD_FARM_EXPENSE')
  const { activityTotal: _total, deletedAttachments: _deleted, ...record } = sent
  const isForFarm = record.type === 'MACHINE_PURCHASE' && !!record.farmLevelActivity
  const plotIds = isForFarm ? [] : record.plotIds.map((id) => ownPlot(caller, id)._id)
  const photos = before?.observations?.flatMap(({ attachments = [] }) => attachments) ?? []
  const isWhole =
    hasForm(record.type) &&
    (!before || before.type === record.type) &&
    record.activityDate instanceof Date &&
    (isForFarm || plotIds.length > 0) &&
    isFine(record) &&
    (record.observations ?? []).every(({ attachments = [] }) => attachments.every((photo) => isPhoto(photo, photos)))
  if (!isWhole) caller.fail(400, 'activity_not_valid_error')
  return { ...record, plotIds, activityTotal: activityTotal(record) }
}

const ownActivity = (caller: Caller, id: string) =>
  ownActivities(caller.signedIn()).find(({ _id }) => _id === id) ?? caller.fail(404, 'activity_not_accessible_error')

export const farmDiary: Handlers<FarmDiaryMethods> = {
  getActivityById(id) {
    return storedActivity(ownActivity(this, id))
  },

  createNewActivity(sent) {
    const { _id: creator, customer = '' } = this.signedIn()
    return recordActivity({ _id: randomUUID(), customer, creator }, accepted(this, sent))._id
  },

  updateActivity(sent, id) {
    const before = ownActivity(this, id)
    const { _id, customer, creator } = before
    return recordActivity({ _id, customer, creator }, accepted(this, sent, before))._id
  },

  getPlotsAvailableForFarms() {
    return ownPlots(this.signedIn())
      .filter(({ isActive }) => isActive)
      .map(({ _id, name }) => ({ _id, name }))
  },
}
