/*
 * Tells growers about crops that recently moved into another stage, and remembers which of these
 * changes were seen. Both handlers compute the changes through stageChange; its ids are
 * repeatable, which lets a later call recognise a change that an earlier one returned. The seen
 * ids live in this module's memory and are gone after a restart.
 */
import type { User } from '../../../src/backend/records'
import type { CropStageChangeRecord, StageChangeMethods } from '../../../src/features/growers/plot-list/backend'
import { cropOf, dayNumber, devicesOf, ownPlots, type PlotRow, stagesOf, totalGDD } from '../../world'
import type { Handlers } from '../handlers'

/** Stage changes that a user has seen. */
const seen = new Set<string>()

const hexOf = (text: string) => Buffer.from(text).toString('hex').padEnd(24, '0').slice(-24)

/** The crop's last step into another stage, for crops that are not far into it. */
function stageChange(user: User, plot: PlotRow): CropStageChangeRecord[] {
  const cycle = cropOf(plot)
  if (!cycle || !devicesOf(plot._id).length) return []
  const stages = stagesOf(cycle)
  const gdd = totalGDD(cycle)
  // Relies on stages being in ascending order of their start. The first stage has none before it
  // and therefore yields nothing.
  const at = stages.findLastIndex(({ stageStartGDD }) => stageStartGDD <= gdd)
  const [before, stage] = [stages[at - 1], stages[at]]
  // With a stage from 500 to 1000 the limit is 600, and a total of exactly 600 still passes.
  if (!before || !stage || gdd > stage.stageStartGDD + (stage.stageEndGDD - stage.stageStartGDD) / 5) return []
  return [
    {
      _id: hexOf(`${user._id}${plot._id}${at}`),
      plotId: plot._id,
      plotName: plot.name,
      cropIdentifier: cycle.crop.cropIdentifier,
      previousStage: before.stageName,
      currentStage: stage.stageName,
      days: dayNumber(Date.now()) - dayNumber(cycle.transplantedOn ?? cycle.createdOn),
    },
  ]
}

export const stageChanges: Handlers<StageChangeMethods> = {
  /** What one celebrates is one's own: staff only look. */
  getCropStageGrowthChangeData() {
    const user = this.signedIn()
    if (this.may('MANAGE_CUSTOMER', 'VIEW_CUSTOMER')) return []
    return ownPlots(user)
      .flatMap((plot) => stageChange(user, plot))
      .filter(({ _id }) => !seen.has(_id))
      .slice(0, 2)
  },

  updateCropStageGrowthChangeData(ids) {
    const user = this.signedIn()
    const own = ownPlots(user).flatMap((plot) => stageChange(user, plot))
    // Compared as strings, since the stored ids are strings, and marking one twice changes
    // nothing.
    for (const id of ids) if (own.some(({ _id }) => _id === String(id))) seen.add(String(id))
  },
}
