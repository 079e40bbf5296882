import { computed, ref, watch } from 'vue'
import { call, switchTo, type PlotRecord } from '@/backend'
import { LIMITS, within } from '@/limits'
import { pageName, patiently, showError, tellFailed } from '@/notices'
import { useChosenList } from '@/ui/lists'
import { useLoad } from '@/ui/useLoad'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { Extras } from '../extras'
import { gatherPlots, readPlots } from '../plots'

export const FAVOURITES = 'FAVOURITES'
export const SHARED_PLOTS = 'SHARED_PLOTS'

interface Farm {
  _id: string
  name?: string
}

interface Options {
  extras: Extras
  /** What the cards of these plots need besides their readings. */
  loadExtras: (plots: readonly PlotRecord[]) => unknown
  inOrder?: (farms: Farm[]) => Farm[]
  /** Tells which plots are the same one. */
  keyOf?: (plot: PlotRecord) => string
}

/** The plots of a customer with many farms: the favourites, one farm, or what others share. Each is loaded once. */
export function useFarmLists({ extras, loadExtras, inOrder = (farms) => farms, keyOf }: Options) {
  const farmsWithMainUnit = ref<string[]>([])

  const isOpen = whilePageIsOpen()
  /** A list that is asked for before the backend knows of its stars would put them out again. */
  const stars: { farmId?: string; told: Promise<unknown> }[] = []

  const ask = (key: string) => {
    if (key === FAVOURITES) return call('getAllFavouritePlots')
    return key === SHARED_PLOTS ? call('getSharedPlotsForUser') : call('getPlotsForFarmEnterPrise', key)
  }

  async function loadSlot(key: string, meanwhile: (plots: PlotRecord[]) => void): Promise<PlotRecord[]> {
    await Promise.all(stars.filter(({ farmId }) => key === FAVOURITES || key === farmId).map(({ told }) => told))
    const plots = gatherPlots([{ plots: (await ask(key)) ?? [] }], keyOf)
    if (!plots.length) return []
    if (key !== SHARED_PLOTS) void loadExtras(plots)
    return readPlots(plots, meanwhile)
  }

  const { selection, slots, slot, shown, choose } = useChosenList(loadSlot)
  const favourites = slot(FAVOURITES)
  const farms = useLoad(async () => inOrder((await call('getFarmsForEnterPrise')) ?? []))
  const farmNames = computed(() => new Map(farms.data.value?.map(({ _id, name }) => [_id, name])))
  const firstFarm = computed(() => farms.data.value?.[0]?._id)

  call('getCustomerMainUnitFarms').then((ids) => (farmsWithMainUnit.value = ids ?? []), showError)

  // The first choice falls once it is known whether there are favourites, or when that takes too long.
  watch(firstFarm, (id) => id && slot(id))
  watch(
    [farms.data, () => favourites.data.value ?? (favourites.error.value || favourites.slow.value)],
    ([list, settled]) => {
      if (!list || !settled || selection.value) return
      selection.value = favourites.data.value?.length ? FAVOURITES : (firstFarm.value ?? FAVOURITES)
    },
  )

  function mark(plot: PlotRecord, isFavourited: boolean, place = Infinity) {
    for (const [key, { data }] of slots) {
      if (!data.value || key === SHARED_PLOTS) continue
      const others = data.value.filter(({ _id }) => _id !== plot._id)
      if (key === FAVOURITES)
        data.value = isFavourited
          ? [...others.slice(0, place), { ...plot, isFavourited }, ...others.slice(place)]
          : others
      else data.value = data.value.map((one) => (one._id === plot._id ? { ...one, isFavourited } : one))
    }
  }

  return {
    ...extras,
    selection,
    farms,
    farmsWithMainUnit,
    shown,
    slot,
    choose,
    dropSharedPlot: (plotId: string) =>
      void slot(SHARED_PLOTS).renew((known) => known.filter(({ _id }) => _id !== plotId)),
    /** The mark changes at once, and back when the backend refuses. */
    async toggleFavourite(plot: PlotRecord) {
      const isFavourited = !plot.isFavourited
      const place = favourites.data.value?.findIndex(({ _id }) => _id === plot._id)
      const page = pageName()
      const isOn = async () => !!(await ask(FAVOURITES))?.some(({ _id }) => _id === plot._id)
      const change = switchTo(isFavourited, isOn, () => call('toggleFavourite', plot._id))
      stars.push({ farmId: plot.farmId, told: within(LIMITS.told, change).catch(() => {}) })
      mark(plot, isFavourited)
      try {
        await patiently(change)
      } catch (error) {
        mark(plot, !isFavourited, place)
        tellFailed(page, error, isOpen() && showError)
      }
    },
    farmNameOf: (plot: PlotRecord) => farmNames.value.get(plot.farmId ?? ''),
  }
}
