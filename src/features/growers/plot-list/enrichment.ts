import { shallowRef } from 'vue'
import { call, type PlotRecord } from '@/backend'
import { showError } from '@/notices'
import { mergeIrrigationTexts, replacePlannerTexts } from '@/texts'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { ActionableItem, ServerTexts } from './backend'
import { advisesByV2 } from './generation'
import { cropQuestions } from './plots'

/** After so long (ms) the cards say that their advice is missing. One that still comes fills them. */
const PATIENCE = 15_000

type ById<T> = Readonly<Record<string, T>>

/** The texts go first: what they name is shown a moment later. */
export function takeTexts({ plannerLocale, smartIrrigationLocale }: ServerTexts = {}) {
  if (plannerLocale) replacePlannerTexts(plannerLocale)
  mergeIrrigationTexts(smartIrrigationLocale)
}

/**
 * What the cards show besides the plots themselves. It comes for many plots at once, and collects. `namesVariety`: some
 * lists ask for the growth stages with the variety beside the crop.
 */
export function useEnrichment({ namesVariety = false } = {}) {
  const plotCropStages = shallowRef<ById<string[]>>({})
  const lastVisitedActivitiesCount = shallowRef<ById<number>>({})
  /** By crop: true while somebody still has to enter the day on which the season began. */
  const plotsWithoutTransplantationDate = shallowRef<ById<boolean>>({})
  const plotsWithoutDripDetails = shallowRef<ById<boolean>>({})
  const actionableNotifications = shallowRef<ById<ActionableItem[]>>({})
  const adviceState = shallowRef<ById<'loading' | 'failed' | undefined>>({})

  const isOpen = whilePageIsOpen()

  /** An answer is stored, a failure told, unless the page is gone. */
  async function ask<T>(question: Promise<T>, store: (answer: T) => void): Promise<boolean> {
    try {
      const answer = await question
      if (isOpen()) store(answer)
      return true
    } catch (error) {
      if (isOpen()) showError(error)
      return false
    }
  }

  const setAdvice = (items: ById<ActionableItem[]>) => {
    const some = Object.entries(items).filter(([, list]) => Array.isArray(list) && list.length)
    actionableNotifications.value = { ...Object.fromEntries(some), ...actionableNotifications.value }
  }

  const setAdviceState = (plots: readonly PlotRecord[], state?: 'loading' | 'failed') => {
    adviceState.value = { ...adviceState.value, ...Object.fromEntries(plots.map(({ _id }) => [_id, state])) }
  }

  /** Lets the cards of these plots say what becomes of their advice. */
  async function awaitAdvice(plots: readonly PlotRecord[], answered: Promise<boolean>) {
    setAdviceState(plots, 'loading')
    const timer = setTimeout(() => isOpen() && setAdviceState(plots, 'failed'), PATIENCE)
    const isThere = await answered
    clearTimeout(timer)
    if (isOpen()) setAdviceState(plots, isThere ? undefined : 'failed')
    return isThere
  }

  async function loadAdvice(plots: readonly PlotRecord[]) {
    if (!plots.length) return
    const ids = plots.map(({ _id }) => _id)
    const answered = advisesByV2()
      ? ask(call('getActionableNotificationByPlotIdsV2', [...plots]), (answer) => {
          takeTexts(answer)
          setAdvice(Object.fromEntries(ids.map((id) => [id, answer?.[id] as ActionableItem[]])))
        })
      : ask(call('getActionableNotificationByPlotIds', ids), (answer) => {
          takeTexts(answer)
          setAdvice(Object.fromEntries(ids.map((id) => [id, answer?.filteredNotifications?.[id] ?? []])))
        })
    await awaitAdvice(plots, answered)
  }

  /** Finds the crops of which nobody has said yet when their season began. */
  function askForSeasonStarts(plots: readonly PlotRecord[]) {
    const undated = plots.flatMap(({ activeCropId, gdd }) => (activeCropId && !gdd ? [activeCropId] : []))
    if (undated.length)
      void ask(call('plotSelectTransplantation', undated), (cropIds = []) => {
        plotsWithoutTransplantationDate.value = {
          ...Object.fromEntries(cropIds.map((id) => [id, true])),
          ...plotsWithoutTransplantationDate.value,
        }
      })
  }

  /** Resolves when the advice is there, or has failed. */
  function getPlotsExtraData(plots: readonly PlotRecord[]): Promise<void> {
    plotsWithoutDripDetails.value = {
      ...plotsWithoutDripDetails.value,
      ...Object.fromEntries(plots.filter(({ crop }) => !crop?.dripDetails).map(({ _id }) => [_id, true])),
    }

    const seasons = plots.map(({ seasonId }) => seasonId)
    if (seasons.length)
      void ask(call('getDashboardPlannerActivitiesCounts', seasons), (counts) => {
        lastVisitedActivitiesCount.value = { ...lastVisitedActivitiesCount.value, ...counts }
      })

    const growing = cropQuestions(plots.filter(({ gdd }) => gdd)).map(({ varietyIdentifier, ...question }) => ({
      ...question,
      ...(namesVariety && { varietyIdentifier }),
    }))
    if (growing.length)
      void ask(call('getPlotCropStageMap', growing), (stages) => {
        plotCropStages.value = { ...stages, ...plotCropStages.value }
      })

    const advice = loadAdvice(plots)
    askForSeasonStarts(plots)
    return advice
  }

  return {
    plotCropStages,
    lastVisitedActivitiesCount,
    plotsWithoutTransplantationDate,
    plotsWithoutDripDetails,
    actionableNotifications,
    adviceState,
    ask,
    setAdvice,
    awaitAdvice,
    loadAdvice,
    /** What all this says about one plot, as its card takes it. */
    cardProps: (plot: PlotRecord) => ({
      plot,
      cropStage: plotCropStages.value[plot._id]?.[1],
      needsTransplantationDate: plotsWithoutTransplantationDate.value[plot.activeCropId ?? ''],
      needsDripDetails: plotsWithoutDripDetails.value[plot._id],
      lastVisitedActivitiesCount: lastVisitedActivitiesCount.value[plot.seasonId ?? ''],
      actionableNotifications: actionableNotifications.value[plot._id],
      adviceState: adviceState.value[plot._id],
    }),
    getPlotsExtraData,
    askForSeasonStarts,
    /** The season's first day was entered: nobody asks for it again. */
    seasonStartAdded(cropId: string) {
      plotsWithoutTransplantationDate.value = { ...plotsWithoutTransplantationDate.value, [cropId]: false }
    },
    dripDetailsAdded(plotId: string) {
      plotsWithoutDripDetails.value = { ...plotsWithoutDripDetails.value, [plotId]: false }
    },
  }
}

export type Enrichment = ReturnType<typeof useEnrichment>
