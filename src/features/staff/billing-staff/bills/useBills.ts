import { computed, shallowRef } from 'vue'
import { call } from '@/backend'
import { today } from '@/format'
import { addMonths, endOfDay, startOfDay, type DateRange } from '@/ui/dates/days'
import { useKept } from '@/ui/useKept'
import { useLoad } from '@/ui/useLoad'

const FIRST = 100
const MORE = 30

/** Two months up to the end of today. */
const latestBills = (): DateRange => ({
  startDate: addMonths(today.value, -2),
  endDate: endOfDay(today.value),
})

/** The bills of a range. For more of them the server is asked for all again, so that new ones find their place. */
export function useBills() {
  const range = useKept('range', shallowRef(latestBills()))
  let limit = FIRST

  const { data, state, reload } = useLoad(async () => {
    const asked = limit
    const bills = (await call('getBillingDashboard', range.value, asked)) ?? []
    return { bills, hasMore: bills.length >= asked }
  }, [range])

  function show({ startDate, endDate }: DateRange) {
    limit = FIRST
    range.value = { startDate: startOfDay(startDate), endDate: endOfDay(endDate) }
  }

  function loadMore() {
    if (state.loading || !data.value?.hasMore) return
    limit = data.value.bills.length + MORE
    void reload()
  }

  return {
    range,
    state,
    bills: computed(() => data.value?.bills ?? []),
    hasMore: computed(() => !!data.value?.hasMore),
    show,
    loadMore,
  }
}
