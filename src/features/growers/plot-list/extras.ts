import { shallowRef } from 'vue'
import { call, type CropStageSpan, type PlotRecord } from '@/backend'
import { today } from '@/format'
import { LIMITS } from '@/limits'
import { showError } from '@/notices'
import { mergeIrrigationTexts, replacePlannerTexts } from '@/texts'
import { sameDay } from '@/ui/dates'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { ActionableItem, Finances, ServerTexts } from './backend'
import { advisesByV2 } from './generation'
import { cropQuestions } from './plots'

/** What the card of a plot shows besides the plot itself. Each part comes when it is known. */
export interface PlotExtras {
  /** Names of the previous, the present and the next growth stages. */
  stageNames?: readonly string[]
  /** Between which degree days the crop is in which stage, and how many it has had so far. */
  stageSpans?: readonly CropStageSpan[]
  degreeDays?: number
  /** Somebody still has to enter the day on which the season began. */
  needsSeasonStart?: boolean
  needsDripDetails?: boolean
  /** The crop planner has something for who only tries the service. */
  isPlanned?: boolean
  /** What to do or to know on the plot on the day on which it came, also where there was nothing. */
  advice?: readonly ActionableItem[]
  advisedOn?: Date
  adviceState?: 'loading' | 'failed'
  /** Activities that are new in the crop planner since the user's last visit. */
  newActivities?: number
  finances?: Finances
}

interface WithId {
  _id: string
}

const NOTHING_YET: PlotExtras = {}

/** The texts go first: what they name is shown a moment later. */
export function takeTexts({ plannerLocale, smartIrrigationLocale }: ServerTexts = {}) {
  if (plannerLocale) replacePlannerTexts(plannerLocale)
  mergeIrrigationTexts(smartIrrigationLocale)
}

/** The extras of many plots at once. `namesVariety`: some lists ask for the stages with the variety beside the crop. */
export function useExtras({ namesVariety = false } = {}) {
  const byPlot = shallowRef<Readonly<Record<string, PlotExtras>>>({})
  const isOpen = whilePageIsOpen()

  const extrasOf = ({ _id }: WithId): PlotExtras => byPlot.value[_id] ?? NOTHING_YET

  /** Adds to what is known of these plots. */
  function add<Plot extends WithId>(plots: readonly Plot[], more: (plot: Plot, known: PlotExtras) => PlotExtras) {
    const added = plots.map((plot) => [plot._id, { ...extrasOf(plot), ...more(plot, extrasOf(plot)) }])
    byPlot.value = { ...byPlot.value, ...Object.fromEntries(added) }
  }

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

  /** Advice that is shown stays for its day, unless the plot has changed. */
  const addAdvice = (plots: readonly PlotRecord[], itemsOf: (plotId: string) => unknown, hasChanged = false) =>
    add(plots, ({ _id }, { advice, advisedOn }) => {
      const items = itemsOf(_id)
      const known = !hasChanged && sameDay(advisedOn, today.value) ? advice : undefined
      return { advice: known ?? (Array.isArray(items) && items.length ? items : undefined), advisedOn: today.value }
    })

  const setAdviceState = (plots: readonly PlotRecord[], adviceState?: PlotExtras['adviceState']) =>
    add(plots, () => ({ adviceState }))

  /** Lets the cards of these plots say what becomes of their advice. */
  async function awaitAdvice(plots: readonly PlotRecord[], answered: Promise<boolean>) {
    setAdviceState(plots, 'loading')
    const timer = setTimeout(() => isOpen() && setAdviceState(plots, 'failed'), LIMITS.told)
    const isThere = await answered
    clearTimeout(timer)
    if (isOpen()) setAdviceState(plots, isThere ? undefined : 'failed')
    return isThere
  }

  async function loadAdvice(plots: readonly PlotRecord[], hasChanged = false) {
    if (!plots.length) return
    const answered = advisesByV2()
      ? ask(call('getActionableNotificationByPlotIdsV2', [...plots]), (answer) => {
          takeTexts(answer)
          addAdvice(plots, (id) => answer?.[id], hasChanged)
        })
      : ask(
          call(
            'getActionableNotificationByPlotIds',
            plots.map(({ _id }) => _id),
          ),
          (answer) => {
            takeTexts(answer)
            addAdvice(plots, (id) => answer?.filteredNotifications?.[id], hasChanged)
          },
        )
    await awaitAdvice(plots, answered)
  }

  /** Finds the crops of which nobody has said yet when their season began. */
  function askForSeasonStarts(plots: readonly PlotRecord[]) {
    const undated = plots.filter(({ activeCropId, gdd }) => activeCropId && !gdd)
    const cropIds = undated.map(({ activeCropId }) => activeCropId!)
    if (cropIds.length)
      void ask(call('plotSelectTransplantation', cropIds), (found = []) =>
        add(undated, ({ activeCropId }, { needsSeasonStart }) => ({
          needsSeasonStart: needsSeasonStart ?? (found.includes(activeCropId!) || undefined),
        })),
      )
  }

  /** Resolves when the advice is there, or has failed. */
  function loadExtras(plots: readonly PlotRecord[]): Promise<void> {
    if (plots.length)
      void ask(
        call(
          'getDashboardPlannerActivitiesCounts',
          plots.map(({ seasonId }) => seasonId),
        ),
        (counts) =>
          add(plots, ({ seasonId = '' }, { newActivities }) => ({
            newActivities: counts?.[seasonId] ?? newActivities,
          })),
      )

    const growing = plots.filter(({ crop, gdd }) => crop && gdd)
    const questions = cropQuestions(growing).map(({ varietyIdentifier, ...question }) => ({
      ...question,
      ...(namesVariety && { varietyIdentifier }),
    }))
    if (questions.length)
      void ask(call('getPlotCropStageMap', questions), (stages) =>
        add(growing, ({ _id }, { stageNames }) => ({ stageNames: stageNames ?? stages?.[_id] })),
      )

    const advice = loadAdvice(plots)
    askForSeasonStarts(plots)
    return advice
  }

  return { extrasOf, add, ask, addAdvice, awaitAdvice, loadAdvice, loadExtras, askForSeasonStarts }
}

export type Extras = ReturnType<typeof useExtras>
