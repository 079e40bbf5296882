import { computed, shallowRef } from 'vue'
import { call, type PlotRecord, type SensorCode } from '@/backend'
import { formatAs, hasDevice, today } from '@/format'
import { atMost } from '@/notices'
import { customer, hasAccess, hasEntitlement } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { isActionablePanelAllowed } from './advicePanel'
import type { Finances } from './backend'
import { takeTexts, useEnrichment } from './enrichment'
import { gatherPlots, inCardOrder, withReadings } from './plots'

export const CARD_SENSORS: SensorCode[] = ['TC', 'HUM', 'SOIL_B', 'RSSI']

/** So long (ms) the cards wait for what would push them aside later: their advice, and what stands above them. */
const PATIENCE = 600

interface Options {
  /** Tells which plots are the same one. */
  keyOf?: (plot: PlotRecord) => string
  /** What else a list's cards can't be without. */
  loadMore?: (plots: readonly PlotRecord[]) => Promise<unknown>
  /** Shows above the cards. */
  notice?: Promise<unknown>
}

/** The plots of the customer and those shared with the user, with what every generation's cards need. */
export function usePlots({ keyOf, loadMore, notice }: Options = {}) {
  const enrichment = useEnrichment()
  const allMainUnitFarms = shallowRef<string[]>([])
  const plannerOnDemoPlots = shallowRef<string[]>([])
  const kirvoFarmsFinancesData = shallowRef<Record<string, Finances>>()

  async function loadReadings(plots: readonly PlotRecord[]): Promise<PlotRecord[]> {
    const ids = plots.filter(hasDevice).map(({ sensorId = '' }) => sensorId)
    const read = withReadings(plots, await call('getSensorDataBySensorIds', ids, CARD_SENSORS))
    const farms = read.flatMap(({ farmId, sensorData }) =>
      farmId && sensorData?.deviceType === 'GSM_GATEWAY' ? [farmId] : [],
    )
    allMainUnitFarms.value = [...new Set([...allMainUnitFarms.value, ...farms])]
    return read
  }

  const cropIdsOf = (plots: readonly PlotRecord[]) => plots.flatMap(({ activeCropId }) => activeCropId ?? [])

  const loadTasksOfToday = (plots: readonly PlotRecord[]) =>
    enrichment.awaitAdvice(
      plots,
      enrichment.ask(
        call('getPlannerTaskForDemoCustomer', cropIdsOf(plots), formatAs('DD-MM-YYYY', today.value)!),
        (answer) => {
          takeTexts(answer)
          enrichment.setAdvice(
            Object.fromEntries(
              Object.entries(answer?.filteredNotifications ?? {})
                .filter(([, tasks]) => tasks?.length)
                .map(([plotId, plannerData]) => [plotId, [{ type: 'PLANNER_ACTIVITIES', plannerData }]]),
            ),
          )
        },
      ),
    )

  /** Who only tries the service, without a device, sees what the planner would tell them today. */
  async function loadDemoTasks(plots: readonly PlotRecord[]) {
    const cropIds = cropIdsOf(plots)
    if (!cropIds.length) return
    const setPlanned = (ids: string[]) => {
      const others = plannerOnDemoPlots.value.filter((id) => !plots.some(({ _id }) => _id === id))
      plannerOnDemoPlots.value = [...others, ...ids]
    }
    const found = enrichment.ask(call('checkIfPlannerExists', cropIds), (planned = []) =>
      setPlanned(planned.map(({ plotId }) => plotId)),
    )
    if (await found) return loadTasksOfToday(plots)
    // The cards say that their advice is missing.
    setPlanned(plots.flatMap(({ _id, activeCropId }) => (activeCropId ? _id : [])))
    await enrichment.awaitAdvice(plots, found)
  }

  async function buildList(plots: readonly PlotRecord[], isOwn: boolean): Promise<PlotRecord[]> {
    const more = loadMore?.(plots)
    if (!plots.some(hasDevice)) {
      const isDemo = customer.value?.type === 'DEMO' && hasEntitlement('ENABLE_CROP_PLANNER')
      await Promise.all([more, isDemo && atMost(PATIENCE, loadDemoTasks(plots))])
      return inCardOrder(plots)
    }
    const advice = isOwn && enrichment.getPlotsExtraData(plots)
    const [read] = await Promise.all([loadReadings(plots), more])
    if (isOwn) await atMost(PATIENCE, Promise.all([advice, notice]))
    return inCardOrder(read)
  }

  const own = useLoad(async () => {
    const plots = gatherPlots((await call('getAllFarm')) ?? [], keyOf)
    if (plots.length && hasEntitlement('ENABLE_FARM_EXPENSE_REPORT'))
      void enrichment.ask(
        call(
          'getKirvoFarmsPlotSpecificExpenseAndRevenue',
          plots.map(({ _id }) => _id),
        ),
        (totals) => (kirvoFarmsFinancesData.value = totals ?? {}),
      )
    return buildList(plots, true)
  })

  const shared = useLoad(async () =>
    buildList(gatherPlots([{ plots: (await call('getSharedPlotsForUser')) ?? [] }], keyOf), false),
  )

  const selfPlotsForUser = computed(() => own.data.value ?? [])

  return {
    own: own.state,
    shared: shared.state,
    selfPlotsForUser,
    sharedPlotsForUser: computed(() => shared.data.value ?? []),
    dropSharedPlot(plotId: string) {
      shared.data.value = shared.data.value?.filter(({ _id }) => _id !== plotId)
    },
    farmViewerScouting: computed(
      () => hasAccess('ADD_ACTIVITY_SCOUTING') && selfPlotsForUser.value.some(({ crop }) => crop),
    ),
    ...enrichment,
    retryAdvice: () =>
      selfPlotsForUser.value.some(hasDevice)
        ? enrichment.loadAdvice(selfPlotsForUser.value)
        : loadDemoTasks(selfPlotsForUser.value),
    cardProps: (plot: PlotRecord) => ({
      ...enrichment.cardProps(plot),
      needsActionablePanel: isActionablePanelAllowed(plot, allMainUnitFarms.value, plannerOnDemoPlots.value),
      finances: kirvoFarmsFinancesData.value && (kirvoFarmsFinancesData.value[plot._id] ?? {}),
    }),
  }
}
