/*
 * Loads the user's own and shared plots as two independent lists and keeps the extra data that
 * their cards show. Both go through buildList, which fetches the stage history and, if a plot has
 * a device, the readings, then sorts the plots for display. The two runs add to the same refs for
 * stages, main unit farms and planner plots, so updates merge with what is there instead of
 * replacing it. Side data such as finances arrives through addLater without failing a list, and
 * cardProps brings everything together for one plot.
 */
import dayjs from 'dayjs'
import { computed, onScopeDispose, shallowRef } from 'vue'
import { call, type CropStageHistory, type PlotRecord, type SensorCode } from '@/backend'
import { hasDevice } from '@/format'
import { atMost, showError } from '@/notices'
import { customer, hasAccess, hasEntitlement } from '@/session'
import { useLoad } from '@/ui/useLoad'
import { isActionablePanelAllowed } from './advicePanel'
import { provideQuestions } from './card/questions'
import type { Finances } from './backend'
import { takeTexts, useEnrichment } from './enrichment'
import { gatherPlots, inCardOrder, withReadings } from './plots'

export const CARD_SENSORS: SensorCode[] = ['TC', 'HUM', 'SOIL_B', 'RSSI']

/** So long (ms) the cards wait for what would push them aside later: their advice, and the notice above them. */
const PATIENCE = 600

/**
 * All four conditions must hold. It is evaluated once, when the list is set up, so a later change
 * of customer does not trigger the request.
 */
const isFreshCustomer = () =>
  customer.value?.category === 'RETAIL_CUSTOMER' &&
  !customer.value.enrolledFresh &&
  hasEntitlement('ENABLE_KIRVO_FRESH') &&
  hasAccess('ADD_KIRVO_FRESH')

/** The plots of the customer and those shared with the user, with everything their cards need. */
export function usePlotList() {
  const enrichment = useEnrichment()
  const askOnce = provideQuestions()
  const plotCropStageHistory = shallowRef<CropStageHistory>({ cropStagesMap: {}, plotGDDMap: {} })
  const allMainUnitFarms = shallowRef<string[]>([])
  const plannerOnDemoPlots = shallowRef<string[]>([])
  const kirvoFarmsFinancesData = shallowRef<Record<string, Finances>>()
  const freshCrops = shallowRef<string[]>([])
  const pausedDevicesCount = shallowRef(0)

  // Answers and errors that arrive after the scope is disposed are dropped, so nothing is stored
  // or shown for a list that is gone.
  let isOpen = true
  onScopeDispose(() => (isOpen = false))

  /** Something without which the list is still whole. */
  function addLater<T>(question: Promise<T>, store: (answer: T) => void, quiet = false) {
    // The error handler turns a failed question into a resolved promise, so buildList can wait for
    // pausedDevices without the list failing.
    return question.then(
      (answer) => isOpen && store(answer),
      (error) => isOpen && !quiet && showError(error),
    )
  }

  const pausedDevices = addLater(
    call('getPausedDevicesCountForCustomer'),
    (count = 0) => (pausedDevicesCount.value = count),
    true,
  )

  // Only plots with a crop are sent, and a missing answer leaves the known history as it is.
  async function loadStageHistory(plots: readonly PlotRecord[]) {
    const planted = plots.flatMap(({ _id, activeCropId, crop, geoCode }) =>
      crop
        ? [
            {
              plotId: _id,
              varietyIdentifier: crop.varietyIdentifier,
              activeCropId,
              crop,
              geoCode: geoCode?.zipcode,
            },
          ]
        : [],
    )
    const { cropStagesMap, plotGDDMap } = (await call('getPlotCropStageHistory', planted)) ?? {}
    // Read after the await, not before: the other list may have stored its stages meanwhile, and
    // an older copy would overwrite them. The ref is shallow, so a new object is assigned to
    // notify the cards.
    const known = plotCropStageHistory.value
    plotCropStageHistory.value = {
      cropStagesMap: { ...known.cropStagesMap, ...cropStagesMap },
      plotGDDMap: { ...known.plotGDDMap, ...plotGDDMap },
    }
  }

  /** What the first cards will ask, beside the readings that they wait for. */
  function askForZones(plots: readonly PlotRecord[]) {
    // The Set removes repeated zipcodes, and plots without one drop out. Plots with devices at A,
    // A, B, C and D lead to questions for A, B and C only.
    const zipcodes = new Set(plots.filter(hasDevice).flatMap(({ geoCode }) => geoCode?.zipcode ?? []))
    // A card that can't do without tells of the failure.
    for (const zipcode of [...zipcodes].slice(0, 3)) askOnce('getClimaticZoneByZipcode', zipcode).catch(() => {})
  }

  async function loadReadings(plots: readonly PlotRecord[]): Promise<PlotRecord[]> {
    askForZones(plots)
    const ids = plots.filter(hasDevice).map(({ sensorId = '' }) => sensorId)
    const read = withReadings(plots, await call('getSensorDataBySensorIds', ids, CARD_SENSORS))
    // Needs the merged readings, since the device type comes with them. Farms with a GSM_GATEWAY
    // are collected across both lists, each id once.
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
        call('getPlannerTaskForDemoCustomer', cropIdsOf(plots), dayjs().format('DD-MM-YYYY')),
        (answer) => {
          takeTexts(answer)
          // Plots with an empty task list are filtered out: { a: [task], b: [] } yields an advice
          // entry for a and none for b.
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
    const planned = (await call('checkIfPlannerExists', cropIds)) ?? []
    // Stored before the tasks are awaited, and appended so that the other list's plots are kept.
    // cardProps uses these ids to decide on the advice panel.
    plannerOnDemoPlots.value = [...plannerOnDemoPlots.value, ...planned.map(({ plotId }) => plotId)]
    await loadTasksOfToday(plots)
  }

  async function buildList(plots: readonly PlotRecord[], isOwn: boolean): Promise<PlotRecord[]> {
    // Started without waiting so it runs beside the other requests. The catch is attached at once,
    // so a failed history cannot reject the Promise.all below.
    const history = loadStageHistory(plots).catch(() => {}) // the cards then show no stage
    // Without any device there are no readings to fetch. For customers who are not demo users
    // isDemo is false, which Promise.all accepts as a finished value.
    if (!plots.some(hasDevice)) {
      const isDemo = customer.value?.type === 'DEMO' && hasEntitlement('ENABLE_CROP_PLANNER')
      await Promise.all([history, isDemo && loadDemoTasks(plots)])
      return inCardOrder(plots)
    }
    // Begins before the readings so both run together; for shared plots it is simply false and is
    // never awaited.
    const advice = isOwn && enrichment.getPlotsExtraData(plots)
    const [read] = await Promise.all([loadReadings(plots), history])
    // The wait starts once readings and history are in, so a slow advice request delays the list
    // by a bounded time only.
    if (isOwn) await atMost(PATIENCE, Promise.all([advice, pausedDevices]))
    return inCardOrder(read)
  }

  const own = useLoad(async () => {
    const plots = gatherPlots((await call('getAllFarm')) ?? [])
    // The list does not wait for the totals; they reach the cards through cardProps when they
    // arrive.
    if (plots.length && hasEntitlement('ENABLE_FARM_EXPENSE_REPORT'))
      addLater(
        call(
          'getKirvoFarmsPlotSpecificExpenseAndRevenue',
          plots.map(({ _id }) => _id),
        ),
        (totals) => (kirvoFarmsFinancesData.value = totals ?? {}),
      )
    return buildList(plots, true)
  })

  if (isFreshCustomer()) addLater(call('getKirvoFreshCrops'), (crops) => (freshCrops.value = crops ?? []))

  const shared = useLoad(async () => {
    const plots = (await call('getSharedPlotsForUser')) ?? []
    // Removes duplicates by id: a Map keeps the first position but the last record, so [a1, b, a2]
    // becomes [a2, b].
    return buildList([...new Map(plots.map((plot) => [plot._id, plot])).values()], false)
  })

  const selfPlotsForUser = computed(() => own.data.value ?? [])
  const farmViewerScouting = computed(
    () => hasAccess('ADD_ACTIVITY_SCOUTING') && selfPlotsForUser.value.some(({ crop }) => crop),
  )

  return {
    own: own.state,
    shared: shared.state,
    selfPlotsForUser,
    sharedPlotsForUser: computed(() => shared.data.value ?? []),
    dropSharedPlot(plotId: string) {
      // Changes only the local data, without a new request. If the shared list has not loaded, it
      // stays undefined.
      shared.data.value = shared.data.value?.filter(({ _id }) => _id !== plotId)
    },
    pausedDevicesCount,
    farmViewerScouting,
    ...enrichment,
    // Follows the same split as buildList: advice for the plots if one has a device, otherwise
    // today's planner tasks. It must stand after the enrichment spread, as must cardProps, which
    // replaces the enrichment's own and calls it.
    retryAdvice: () =>
      selfPlotsForUser.value.some(hasDevice)
        ? enrichment.loadAdvice(selfPlotsForUser.value)
        : loadTasksOfToday(selfPlotsForUser.value),
    // Reads the refs at call time, so a render that calls it follows later answers. finances is
    // undefined until the totals arrive; after that a plot without totals gets {}, which lets a
    // card tell the two states apart.
    cardProps: (plot: PlotRecord) => ({
      ...enrichment.cardProps(plot),
      cropStageVariety: plotCropStageHistory.value.cropStagesMap[plot._id],
      cropStageGdd: plotCropStageHistory.value.plotGDDMap[plot._id],
      needsActionablePanel: isActionablePanelAllowed(plot, allMainUnitFarms.value, plannerOnDemoPlots.value),
      finances: kirvoFarmsFinancesData.value && (kirvoFarmsFinancesData.value[plot._id] ?? {}),
      freshCrops: freshCrops.value,
    }),
  }
}
