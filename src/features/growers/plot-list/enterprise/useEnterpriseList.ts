import { ref } from 'vue'
import { call, type PlotRecord } from '@/backend'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import { isActionablePanelAllowed } from '../advicePanel'
import { useExtras } from '../extras'
import { useFarmLists } from './useFarmLists'

export { FAVOURITES, SHARED_PLOTS } from './useFarmLists'

const byName = (a: { name?: string }, b: { name?: string }) => {
  const [left, right] = [a, b].map(({ name }) => (name ?? '').toUpperCase()) as [string, string]
  return left < right ? -1 : left > right ? 1 : 0
}

/** The plots of a customer with many farms, with everything their cards need. */
export function useEnterpriseList() {
  const extras = useExtras()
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
  async function loadExtras(plots: readonly PlotRecord[]) {
    const some = hasAnyDevice()
    const isKnown = some.then(
      () => true,
      () => false,
    )
    if ((await extras.awaitAdvice(plots, isKnown)) && (await some) && isOpen()) await extras.loadExtras(plots)
  }

  const list = useFarmLists({ extras, loadExtras, inOrder: (farms) => farms.sort(byName) })

  call('getPausedDevicesCountForCustomer').then(
    (count = 0) => (pausedDevicesCount.value = count),
    () => {},
  )

  return {
    ...list,
    pausedDevicesCount,
    loadExtras,
    isAdvised: (plot: PlotRecord) => isActionablePanelAllowed(plot, list.farmsWithMainUnit.value),
  }
}
