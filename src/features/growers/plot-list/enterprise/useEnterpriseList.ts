import { ref } from 'vue'
import { call, type PlotRecord } from '@/backend'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import { isActionablePanelAllowed } from '../advicePanel'
import { useEnrichment } from '../enrichment'
import { useFarmLists } from './useFarmLists'

export { FAVOURITES, SHARED_PLOTS } from './useFarmLists'

const byName = (a: { name?: string }, b: { name?: string }) => {
  const [left, right] = [a, b].map(({ name }) => (name ?? '').toUpperCase()) as [string, string]
  return left < right ? -1 : left > right ? 1 : 0
}

/** The plots of a customer with many farms, with everything their cards need. */
export function useEnterpriseList() {
  const enrichment = useEnrichment()
  const pausedDevicesCount = ref(0)

  const isOpen = whilePageIsOpen()

  let anyDevice: Promise<boolean | undefined> | undefined
  /** Asked until it is answered. */
  const hasAnyDevice = () =>
    (anyDevice ??= call('atLeastOneOfCustomerPlotsHasDeviceAttached').catch((error) => {
      anyDevice = undefined
      throw error
    }))

  /** Without any device there is nothing to advise on. While nobody knows, the cards don't say so. */
  async function loadExtraData(plots: readonly PlotRecord[]) {
    const some = hasAnyDevice()
    const isKnown = some.then(
      () => true,
      () => false,
    )
    if ((await enrichment.awaitAdvice(plots, isKnown)) && (await some) && isOpen())
      await enrichment.getPlotsExtraData(plots)
  }

  const list = useFarmLists({ enrichment, loadExtraData, inOrder: (farms) => farms.sort(byName) })

  call('getPausedDevicesCountForCustomer').then(
    (count = 0) => (pausedDevicesCount.value = count),
    () => {},
  )

  return {
    ...list,
    pausedDevicesCount,
    cardProps: (plot: PlotRecord) => ({
      ...list.cardProps(plot),
      needsDripDetails: false,
      needsActionablePanel: isActionablePanelAllowed(plot, list.mainUnitFarms.value, []),
    }),
  }
}
