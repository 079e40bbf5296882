import { computed, ref, watch } from 'vue'
import { call } from '@/backend'
import { useLoad } from '@/ui/useLoad'

/**
 * The set of properties from which one copies: the first of the first variety, until another is chosen. A choice
 * empties all below it at once. What is copied onto is no source.
 */
export function useCopySource(cropIdentifier: string, targets: readonly string[]) {
  const varieties = useLoad(async () => (await call('getCropV2VarietyListing', cropIdentifier))?.configData ?? [])
  const picked = ref<string>()
  const variety = computed(() => picked.value ?? varieties.data.value?.[0])

  const sets = useLoad(async () => {
    if (!variety.value) return undefined
    const answer = await call('getCropV2VarietyConfiguration', { varietyIdentifier: variety.value })
    return (answer?.configData ?? []).filter(({ _id }) => !targets.includes(String(_id)))
  }, [variety])
  const pickedSet = ref<string>()
  const set = computed(() => {
    const offered = (sets.data.value ?? []).map(({ _id }) => String(_id))
    return offered.find((id) => id === pickedSet.value) ?? offered[0]
  })

  const planner = useLoad(async () => {
    if (!set.value) return undefined
    return !!(await call('getCropV2Planners', { cropPropertyId: set.value }))?.plannerAvailable
  }, [set])
  const copyPlanner = ref(false)
  watch(set, () => (copyPlanner.value = false), { flush: 'sync' })

  const loads = [varieties, sets, planner]
  return {
    varieties: varieties.data,
    variety: computed({ get: () => variety.value ?? '', set: (chosen) => (picked.value = chosen) }),
    sets: sets.data,
    set: computed({ get: () => set.value ?? '', set: (chosen) => (pickedSet.value = chosen) }),
    hasPlanner: planner.data,
    copyPlanner,
    isReady: computed(() => loads.every(({ loading, error }) => !loading.value && !error.value)),
    /** Goes on where it failed. */
    failed: computed(() => loads.find(({ error }) => error.value)?.reload),
  }
}
