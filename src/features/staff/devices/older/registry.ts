import { computed, ref } from 'vue'
import { call, collection, type DeviceTypeCode } from '@/backend'
import { user } from '@/session'
import { useGrowingList } from '@/ui/lists'
import { useKept } from '@/ui/useKept'
import { useLoad } from '@/ui/useLoad'
import { useTyped } from '@/ui/useTyped'
import type { OlderQuery } from '../backend'
import { typesIn } from '../choices'
import { matches } from './matches'

/** A search of fewer letters is none. */
const SHORTEST = 3
const asSearch = (text: string) => (text.length < SHORTEST ? '' : text)

/** Ticked values in the order of their boxes. */
const inOrder = <Value>(all: readonly Value[], ticked: readonly Value[]) => all.filter((one) => ticked.includes(one))

/** The registry as it is followed live, a longer part of it whenever one reaches the end. */
export function useRegistry() {
  const serial = useTyped()
  const customer = useTyped(1000, 'customer')
  const types = useKept('types', ref<DeviceTypeCode[]>([]))
  const states = useKept('states', ref<('true' | 'false')[]>([]))
  const { data: catalogue, state: catalogueState } = useLoad(async () => (await call('getDeviceType')) ?? [])
  const offered = computed(() => typesIn(catalogue.value))

  const query = (limit: number): OlderQuery => [
    asSearch(serial.typed.value),
    inOrder(offered.value, types.value),
    inOrder(['true', 'false'] as const, states.value),
    limit,
    asSearch(customer.typed.value),
  ]

  const devices = collection('DeviceRegistry')
  const owners = collection('customer')
  const ownerOf = (id: string | undefined) => owners.findOne(id)?.name
  /** For a moment after a change of the search, the collection also holds what was asked for before. */
  const read = () => {
    const asked = query(0)
    return devices
      .find({}, { sort: { generatedDatetime: -1 } })
      .filter((device) => matches(device, ownerOf(device.customer), asked))
  }

  const distributor = user.value?.user_role === 'DISTRIBUTOR' && user.value.distributor
  const pages = distributor
    ? useGrowingList('getDeviceListForDistributorWithFilter', (limit) => [distributor, ...query(limit)], read)
    : useGrowingList('getDeviceListWithFilter', query, read)

  return { serial: serial.text, customer: customer.text, types, states, offered, catalogueState, pages, ownerOf }
}
