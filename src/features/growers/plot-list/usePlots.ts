import { computed, shallowRef } from 'vue'
import { call, type PlotRecord } from '@/backend'
import { formatAs, hasDevice, today } from '@/format'
import { aMoment } from '@/limits'
import { customer, hasEntitlement } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { onlyScouts } from './activityRoute'
import { isActionablePanelAllowed } from './advicePanel'
import { takeTexts, useExtras } from './extras'
import { gatherPlots, readPlots } from './plots'

interface Options {
  /** Tells which plots are the same one. */
  keyOf?: (plot: PlotRecord) => string
  /** What else a list's cards show. */
  loadMore?: (plots: readonly PlotRecord[]) => Promise<unknown>
  /** Shows above the cards. */
  notice?: Promise<unknown>
}

/** The plots of the customer and those shared with the user, with what every generation's cards need. */
export function usePlots({ keyOf, loadMore, notice }: Options = {}) {
  const extras = useExtras()
  const farmsWithMainUnit = shallowRef<string[]>([])

  const cropIdsOf = (plots: readonly PlotRecord[]) => plots.flatMap(({ activeCropId }) => activeCropId ?? [])

  const loadTasksOfToday = (plots: readonly PlotRecord[]) =>
    extras.awaitAdvice(
      plots,
      extras.ask(
        call('getPlannerTaskForDemoCustomer', cropIdsOf(plots), formatAs('DD-MM-YYYY', today.value)!),
        (answer) => {
          takeTexts(answer)
          extras.addAdvice(plots, (id) => {
            const plannerData = answer?.filteredNotifications?.[id]
            return plannerData?.length && [{ type: 'PLANNER_ACTIVITIES', plannerData }]
          })
        },
      ),
    )

  /** Who only tries the service, without a device, sees what the planner would tell them today. */
  async function loadDemoTasks(plots: readonly PlotRecord[]) {
    const cropIds = cropIdsOf(plots)
    if (!cropIds.length) return
    const found = extras.ask(call('checkIfPlannerExists', cropIds), (planned) =>
      extras.add(plots, ({ _id }) => ({ isPlanned: !!planned?.some(({ plotId }) => plotId === _id) })),
    )
    if (await found) return loadTasksOfToday(plots)
    // The cards say that their advice is missing.
    extras.add(plots, ({ activeCropId }) => ({ isPlanned: !!activeCropId }))
    await extras.awaitAdvice(plots, found)
  }

  /** What would push the cards aside later comes along if it takes but a moment. */
  async function buildList(plots: readonly PlotRecord[], isOwn: boolean, meanwhile: (plots: PlotRecord[]) => void) {
    const joining: unknown[] = [loadMore?.(plots)]
    if (!plots.some(hasDevice)) {
      if (customer.value?.type === 'DEMO' && hasEntitlement('ENABLE_CROP_PLANNER')) joining.push(loadDemoTasks(plots))
      // A card that tells what to do has to ask, also while the only device is paused.
      else if (isOwn) joining.push(extras.loadAdvice(plots.filter((plot) => isActionablePanelAllowed(plot, []))))
    } else if (isOwn) joining.push(extras.loadExtras(plots), notice)
    const read = await readPlots(plots, meanwhile)
    const farms = read.flatMap(({ farmId, sensorData }) =>
      farmId && sensorData?.deviceType === 'GSM_GATEWAY' ? [farmId] : [],
    )
    farmsWithMainUnit.value = [...new Set([...farmsWithMainUnit.value, ...farms])]
    await aMoment(Promise.all(joining))
    return read
  }

  const own = useLoad<PlotRecord[]>(async (_, meanwhile) => {
    const plots = gatherPlots((await call('getAllFarm')) ?? [], keyOf)
    if (plots.length && hasEntitlement('ENABLE_FARM_EXPENSE_REPORT'))
      void extras.ask(
        call(
          'getKirvoFarmsPlotSpecificExpenseAndRevenue',
          plots.map(({ _id }) => _id),
        ),
        (totals) => extras.add(plots, ({ _id }) => ({ finances: totals?.[_id] ?? {} })),
      )
    return buildList(plots, true, meanwhile)
  })

  const shared = useLoad<PlotRecord[]>(async (_, meanwhile) =>
    buildList(gatherPlots([{ plots: (await call('getSharedPlotsForUser')) ?? [] }], keyOf), false, meanwhile),
  )

  const ownPlots = computed(() => own.data.value ?? [])

  return {
    ownState: own.state,
    sharedState: shared.state,
    ownPlots,
    sharedPlots: computed(() => shared.data.value ?? []),
    dropSharedPlot: (plotId: string) => void shared.renew((known) => known.filter(({ _id }) => _id !== plotId)),
    recordsScouting: computed(() => onlyScouts() && ownPlots.value.some(({ crop }) => crop)),
    ...extras,
    retryAdvice: () =>
      customer.value?.type === 'DEMO' && !ownPlots.value.some(hasDevice)
        ? loadDemoTasks(ownPlots.value)
        : extras.loadAdvice(ownPlots.value),
    /** Whether the plot's card tells what to do today. */
    isAdvised: (plot: PlotRecord) =>
      isActionablePanelAllowed(plot, farmsWithMainUnit.value, extras.extrasOf(plot).isPlanned),
  }
}
