import { computed, ref, shallowRef, watch } from 'vue'
import { call, collection, type Customer } from '@/backend'
import { useGrowingList } from '@/ui/lists'
import type { Pages } from '@/ui/lists/pages'
import { useKept } from '@/ui/useKept'
import { HERE, useLoad } from '@/ui/useLoad'
import { useTyped } from '@/ui/useTyped'
import { firstFilter, isDistributor, seesAll, type CustomerFilter } from '../filter/filter'
import { listed, type CustomerQuery } from './listed'

const SHORTEST_SEARCH = 3

/** The customers that the user works for, as far as search and filter let them through. */
export function useCustomers() {
  const { text, typed } = useTyped()
  const filter = useKept('filter', ref(firstFilter()))

  /** With varieties chosen, who grows them comes first: then all of the filter applies at once. */
  const growers = useLoad(async () => {
    const { crops } = filter.value
    const ids = crops.selectedVarieties.length ? await call('uniqueCustomerIdsWithCropAndVarieties', crops) : []
    return { filter: filter.value, growers: ids ?? [] }
  }, [filter])
  const inForce = shallowRef<{ filter: CustomerFilter; growers: string[] }>({ filter: filter.value, growers: [] })
  watch(growers.data, (found) => found && (inForce.value = found), { flush: 'sync' })

  const query = computed<CustomerQuery>(() => ({
    search: typed.value.length >= SHORTEST_SEARCH ? typed.value : '',
    ...inForce.value,
  }))
  const customers = collection('customer')
  const read = (): Customer[] => listed(customers.find(), query.value)

  const wide = (limit: number) => {
    const { search, filter, growers } = query.value
    const { types, distributor, states, crops } = filter
    return [search, types, distributor, limit, states, growers, crops.selectedVarieties] as const
  }
  const lists: Pages<Customer>[] = []
  if (seesAll()) lists.push(useGrowingList('allCustomer', (limit) => [...wide(limit)], read))
  if (isDistributor()) {
    const own = (limit: number): Parameters<Publication> => {
      const [search, types, , most, states, ids, varieties] = wide(limit)
      return [search, types, most, states, ids, varieties]
    }
    lists.push(useGrowingList('selectedCustomer', own, read))
  }

  const nobody: Pages<Customer> = { state: HERE, items: computed(read), hasMore: ref(false), loadMore() {} }
  const [first = nobody, ...others] = lists
  const whole: Pages<Customer> = others.length
    ? {
        state: first.state,
        items: first.items,
        hasMore: computed(() => lists.some(({ hasMore }) => hasMore.value)),
        loadMore: () => lists.forEach((list) => list.loadMore()),
      }
    : first
  const waiting: Pages<Customer> = { state: growers.state, items: ref([]), hasMore: ref(true), loadMore() {} }

  return { text, filter, pages: computed(() => (growers.data.value ? whole : waiting)) }
}

type Publication = import('../backend').CustomersPublications['selectedCustomer']
