/*
 * Answers the grower's planner calls: the planner of a season in two forms, the coming fortnight,
 * ticking off work, and past harvests. A season id is first resolved by seasonOf, which also
 * settles whether the caller may see the plot. Then headOf supplies the part both forms share and
 * seasonEntries the timeline. Ticking off goes through mark, which builds the same timeline to
 * verify the id before anything is written.
 */
import type { CropPlannerMethods, PlannerRecord } from '../../../src/features/growers/crop-planner/backend'
import type { Caller } from '../../protocol/caller'
import {
  cropNameTexts,
  cropTexts,
  type CropCycle,
  cycleOfSeason,
  DAY,
  dayNumber,
  dayStart,
  devicesOf,
  farms,
  gddBetween,
  irrigationSystemOf,
  isPlannedInV2,
  languageOf,
  LANGUAGES,
  markActivity,
  newestFirst,
  ownPlot,
  ownPlots,
  plannerTexts,
  plansByWarmth,
  plots,
  modelsInStage,
  requiredModels,
  riskModel,
  seasonDays,
  seasonIdOf,
  stageAt,
  stageKey,
  stagesOf,
  totalGDD,
  visiblePlot,
  visitPlanner,
  world,
} from '../../world'
import type { Handlers } from '../handlers'
import { seasonEntries } from './entries'
import { modelTexts, pestsWithSprays, sprayList } from './sprays'

/**
 * In days, for both the warmth forecast and the list of coming activities.
 */
const AHEAD = 14

function seasonOf(caller: Caller, seasonId: string) {
  const cycle = cycleOfSeason(seasonId)
  // An unknown season passes an undefined plot id, and visiblePlot is relied on to refuse it. The
  // `cycle!` below holds only because of that.
  const plot = visiblePlot(caller, cycle?.plotId)
  return { cycle: cycle!, plot }
}

/** Whose, where and what: the head of every planner. */
function headOf({ cycle, plot }: ReturnType<typeof seasonOf>) {
  const deviceType = devicesOf(plot._id)[0]?.deviceType
  // The irrigation system is looked up by plot, not by season, so a harvested season goes without
  // one.
  const irrigationSystemDetails = cycle.harvestDate ? undefined : irrigationSystemOf(plot)
  return {
    cropDetails: {
      crop: cycle.crop,
      createdOn: cycle.createdOn,
      transplantedOn: cycle.transplantedOn,
      harvestDate: cycle.harvestDate,
      hasPlanner: !cycle.harvestDate,
    },
    seasonDetails: { startDate: cycle.createdOn },
    plotDetails: { _id: plot._id, name: plot.name, gdd: plot.gdd, seasonId: seasonIdOf(cycle), crop: cycle.crop },
    farmDetails: { name: farms.get(plot.farmId)?.name },
    ...(deviceType && { deviceDetails: { deviceType } }),
    ...(irrigationSystemDetails && { irrigationSystemDetails }),
  } satisfies PlannerRecord
}

/** The days between which each stage of a season lies. */
function datedStages(cycle: CropCycle) {
  const days = seasonDays(cycle)
  return stagesOf(cycle).flatMap(({ stageName, stageStartGDD, stageEndGDD }) => {
    const from = days.dayOf(stageStartGDD)
    // A stage whose start the season does not reach is left out.
    if (from === undefined) return []
    // A stage that has begun but not ended runs to the season's last day. With stages 200 to 500
    // and 500 to 800 and a season that stops at 400, the first ends on the last day and the second
    // is missing.
    const to = days.dayOf(stageEndGDD) ?? days.last
    return {
      stageName: stageKey(stageName),
      stageCode: stageKey(stageName),
      startDate: dayStart(from),
      endDate: dayStart(to),
    }
  })
}

/**
 * Keyed by stageKey like the stageCode of datedStages, so that a client can match the two.
 */
const pestsByStage = (cycle: CropCycle) =>
  Object.fromEntries(
    stagesOf(cycle).map(({ stageName }) => [
      stageKey(stageName),
      { pestList: modelsInStage(cycle, stageName).map(({ identifier }) => identifier) },
    ]),
  )

function mark(caller: Caller, activityId: string, isDone: boolean) {
  caller.need('MANAGE_PLANNER_ACTIVITY')
  // The part of an activity id before the first colon is the crop's id: 'c1:x:y' leads to 'c1'.
  const cycle = world.crops.get(String(activityId).split(':')[0])
  const plot = ownPlot(caller, cycle?.plotId)
  // Only an id that the season's own timeline contains can be marked, so made-up tasks are not
  // stored. The timeline has to be built in the framework the season is planned in.
  if (!seasonEntries({ plot, cycle: cycle!, isV2: isPlannedInV2(cycle!) }).some(({ _id }) => _id === activityId))
    caller.fail(404, 'plot_not_accessible_error')
  return markActivity(activityId, isDone)
}

function visit(caller: Caller, seasonId: string) {
  visitPlanner(caller.signedIn()._id, seasonOf(caller, seasonId).cycle)
}

export const cropPlanner: Handlers<CropPlannerMethods> = {
  getCurrentPlanner(seasonId) {
    const season = seasonOf(this, seasonId)
    const { cycle } = season
    const lang = languageOf(this.signedIn())
    // In the texts, plannerTexts is spread last and wins where a crop name uses the same key. A
    // language without crop names adds none, and the planner texts still come.
    return {
      ...headOf(season),
      timeline: seasonEntries({ ...season, isV2: false }),
      gddBasedPlanner: plansByWarmth(cycle),
      totalGDD: totalGDD(cycle),
      cropProperties: { stages: stagesOf(cycle) },
      locale: { ...cropNameTexts().find(({ _id }) => _id === lang)?.lang, ...plannerTexts(lang, true) },
    }
  },

  getCurrentPlannerV2(seasonId) {
    const season = seasonOf(this, seasonId)
    const { cycle } = season
    const { cropIdentifier } = cycle.crop
    // Despite its name this is the start of tomorrow, so everything dated today is still kept. The
    // fortnight list begins at the same moment, so no entry is in both and none falls between
    // them.
    const today = dayStart(dayNumber(Date.now()) + 1)
    const stages = datedStages(cycle)
    return {
      ...headOf(season),
      timeline: seasonEntries({ ...season, isV2: true }).filter(({ datetime }) => datetime! < today),
      currentSeason: !cycle.harvestDate,
      cropProperties: {
        stages,
        calStagesDetails: stages.map(({ stageCode }) => stageCode),
        pestConfiguration: pestsByStage(cycle),
      },
      locale: [
        ...cropTexts(cropIdentifier),
        ...LANGUAGES.map((_id) => ({ _id, lang: { ...plannerTexts(_id, true), ...modelTexts(cropIdentifier, _id) } })),
      ],
    }
  },

  updatePlannerVisitation(seasonId) {
    visit(this, seasonId)
  },

  updatePlannerVisitationV2(seasonId) {
    visit(this, seasonId)
  },

  markActivityAsComplete(id) {
    return mark(this, id, true)
  },

  // No different from the call without V2, since mark finds the season's framework by itself.
  markActivityAsCompleteV2(id) {
    return mark(this, id, true)
  },

  markActivityAsIncomplete(id) {
    return !mark(this, id, false)
  },

  markActivityAsIncompleteV2(id) {
    return !mark(this, id, false)
  },

  getCropSpecificAdvisoryForDiseasePests({ diseases, pests }, plotId) {
    const plot = visiblePlot(this, plotId)
    // `includes` compares by identity, so riskModel and requiredModels have to hand out the same
    // model objects.
    const fitting = requiredModels(plot)
    const crop = world.crops.get(plot.activeCropId)?.crop.cropIdentifier
    return Object.fromEntries(
      [...diseases, ...pests].flatMap(({ _id, identifier = '' }) => {
        // Identifiers without a model are dropped from the answer. The others are keyed by the
        // `_id` that was asked with, not by the model's identifier.
        const model = riskModel(identifier)
        if (!model) return []
        return [
          [
            _id,
            {
              isModelAppliedOnSameCrop: model.crop === crop,
              modelMessageOutsideStage: !fitting.includes(model),
              type: model.kind,
            },
          ],
        ]
      }),
    )
  },

  getPestSprayMapForCrop(cropIdentifier) {
    this.signedIn()
    return pestsWithSprays(cropIdentifier)
  },

  get14DaysGDDForecast(plotId, gdd) {
    const { place } = visiblePlot(this, plotId)
    // The base of 10 applies only when none is given; a base of 0 is kept.
    return Math.round(gddBetween(place, gdd?.baseTemperature ?? 10, Date.now(), Date.now() + AHEAD * DAY))
  },

  get14DaysActivitiestV2(plotId) {
    const plot = visiblePlot(this, plotId)
    const cycle = world.crops.get(plot.activeCropId)
    if (!cycle) return { futureActivities: [] }
    const tomorrow = dayStart(dayNumber(Date.now()) + 1)
    // The end is exclusive. Asked on the 1st, the window covers the 2nd up to and including the
    // 15th.
    const end = tomorrow.getTime() + AHEAD * DAY
    const present = stageAt(cycle, totalGDD(cycle))?.stageName
    // Starts with the present stage, so that no heading is shown for the stage the grower is
    // already in.
    const seen = new Set([present && stageKey(present)])
    const stages = datedStages(cycle)
    return {
      futureActivities: seasonEntries({ plot, cycle, isV2: true })
        .filter(({ datetime }) => datetime! >= tomorrow && datetime!.getTime() < end)
        .map((entry) => {
          // The last stage begun by that date, which presumes that stages are in order of their
          // start.
          const STAGE = stages.findLast(({ startDate }) => startDate <= entry.datetime!)?.stageName
          const showStage = !seen.has(STAGE)
          // Works only because seasonEntries is sorted by time: the first entry of each new stage
          // carries the heading. With A as the present stage, entries in A, B, B, C show it on the
          // first B and on C.
          seen.add(STAGE)
          return { ...entry, showThisActivity: true, ...(showStage && { showStage, STAGE }) }
        }),
      updatedLocale: cropTexts(cycle.crop.cropIdentifier),
    }
  },

  getAllPlannerSpraysCropV2(seasonId) {
    return sprayList(seasonOf(this, seasonId).cycle)
  },

  getAllHarvestedCropForTheCustomer(plotId) {
    const user = this.signedIn()
    // Without a plot id the history covers all the caller's own plots.
    const asked = plotId ? [visiblePlot(this, plotId)] : ownPlots(user)
    const past = asked.flatMap((plot) =>
      world.crops
        .find((cycle) => cycle.plotId === plot._id && !!cycle.harvestDate)
        .map((cycle) => ({
          _id: cycle._id,
          plotId: plot._id,
          plotName: plot.name,
          farmId: plot.farmId,
          farmName: farms.get(plot.farmId)?.name ?? '',
          seasonId: seasonIdOf(cycle),
          crop: cycle.crop,
          createdOn: cycle.createdOn,
          harvestDate: cycle.harvestDate,
          ...(cycle.version && { version: cycle.version }),
        })),
    )
    // Sorted after the plots are merged, so harvests of different plots are mixed by date.
    return {
      plotCropHistoryData: newestFirst(past, ({ harvestDate }) => harvestDate),
      updatedLocale: cropNameTexts(),
    }
  },

  getPlotDetailsForPastHarvest(plotId) {
    const { customer, name } = ownPlot(this, plotId)
    return { customer, name }
  },

  downloadCropDataForTheCrop({ plotId }) {
    this.need('VIEW_ANALYTICS')
    if (!plots.get(visiblePlot(this, plotId)._id)) return
  },
}
