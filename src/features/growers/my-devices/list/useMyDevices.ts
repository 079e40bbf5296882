import { computed, watch } from 'vue'
import { call } from '@/backend'
import { makeEach } from '@/errors'
import { useLoad } from '@/ui/useLoad'
import type { MyDeviceListEntry } from '../backend'

const PAGE = 10
/** So few new entries leave room for more. */
const FEW = 3

interface Listed {
  entries: readonly (MyDeviceListEntry & { key: string })[]
  /** Next pages of both lists, as long as there are any. */
  onPlots?: number
  spare?: number
  /** Entries of the last answer. */
  latest: number
}

const withKey = (entry: MyDeviceListEntry) => ({ ...entry, key: `${entry.device.deviceSerialNo}/${entry._id ?? ''}` })

/** Devices on plots, then those without one for who may manage them: the second list leaves out all of the first. */
export function useMyDevices(managesDevices: boolean) {
  const start: Listed = { entries: [], onPlots: 0, spare: managesDevices ? 0 : undefined, latest: PAGE }
  let now = start

  async function more({ entries, onPlots, spare }: Listed): Promise<Listed> {
    const isOnPlots = onPlots !== undefined
    const serials = entries.map(({ device }) => device.deviceSerialNo)
    const found =
      (await (isOnPlots
        ? call('getMyDevicesWithPlotList', onPlots)
        : call(
            'getMyDevicesWithoutPlotList',
            serials.filter((_, place) => entries[place]!._id),
            spare ?? 0,
          ))) ?? []
    const known = new Set(entries.map(({ key }) => key))
    const next = (page = 0) => (found.length < PAGE ? undefined : page + 1)
    return {
      entries: [...entries, ...makeEach(found, withKey).filter(({ key }) => !known.has(key))],
      onPlots: isOnPlots ? next(onPlots) : undefined,
      spare: isOnPlots ? spare : next(spare),
      latest: found.length,
    }
  }

  const { data, state, reload } = useLoad(() => more(now), [], { grows: true })
  watch(data, (listed) => (now = listed ?? start), { flush: 'sync' })

  const hasMore = computed(() => {
    const { onPlots, spare } = data.value ?? start
    return onPlots !== undefined || spare !== undefined
  })
  function loadMore() {
    if (!state.loading && hasMore.value) void reload()
  }
  watch(data, (listed) => listed && listed.latest < FEW && loadMore(), { flush: 'post' })

  return { state, items: computed(() => data.value?.entries ?? []), hasMore, loadMore }
}
