import { shallowRef } from 'vue'
import { call, type PlotRecord } from '@/backend'
import { hasDevice } from '@/format'
import { showError } from '@/notices'
import { customer, hasAccess, hasEntitlement, hasIrrigationV2 } from '@/session'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import { provideQuestions } from './card/questions'
import { cropQuestions } from './plots'
import { usePlots } from './usePlots'

const isFreshCustomer = () =>
  customer.value?.category === 'RETAIL_CUSTOMER' &&
  !customer.value.enrolledFresh &&
  hasEntitlement('ENABLE_KIRVO_FRESH') &&
  hasAccess('ADD_KIRVO_FRESH')

/** The plots of the customer and those shared with the user, with everything their cards need. */
export function usePlotList() {
  const askOnce = provideQuestions()
  const freshCrops = shallowRef<string[]>([])
  const pausedDevicesCount = shallowRef(0)

  const isOpen = whilePageIsOpen()

  async function loadStageHistory(plots: readonly PlotRecord[]) {
    const { cropStagesMap, plotGDDMap } = (await call('getPlotCropStageHistory', cropQuestions(plots))) ?? {}
    list.add(plots, ({ _id }, { stageSpans, degreeDays }) => ({
      stageSpans: cropStagesMap?.[_id] ?? stageSpans,
      degreeDays: plotGDDMap?.[_id] ?? degreeDays,
    }))
  }

  /** What the first cards will ask, beside the readings that they wait for. */
  function askForZones(plots: readonly PlotRecord[]) {
    const zipcodes = new Set(plots.filter(hasDevice).flatMap(({ geoCode }) => geoCode?.zipcode ?? []))
    // A card that can't do without tells of the failure.
    for (const zipcode of [...zipcodes].slice(0, 3)) askOnce('getClimaticZoneByZipcode', zipcode).catch(() => {})
  }

  const list = usePlots({
    notice: call('getPausedDevicesCountForCustomer').then(
      (count = 0) => isOpen() && (pausedDevicesCount.value = count),
      () => {},
    ),
    loadMore(plots) {
      if (!hasIrrigationV2()) askForZones(plots)
      list.add(plots, ({ crop }) => ({ needsDripDetails: !crop?.dripDetails }))
      return loadStageHistory(plots).catch(() => {}) // the cards then show no stage
    },
  })

  if (isFreshCustomer())
    call('getKirvoFreshCrops').then(
      (crops) => isOpen() && (freshCrops.value = crops ?? []),
      (error) => isOpen() && showError(error),
    )

  return { ...list, pausedDevicesCount, freshCrops }
}
