/*
 * Loads the whole list of a plot's pictures, keeps an index to the one shown, and derives address,
 * area and the two step flags from it. Separately, the plot's season and the dates of the last two
 * pictures form the request for advice, which therefore does not change as one steps through the
 * list. Each load stands on its own, so the page can show pictures while the outline or the advice
 * is still under way.
 */
import { computed, ref, watch } from 'vue'
import { call, needed } from '@/backend'
import { useLoad } from '@/ui/useLoad'
import { boxOf, locationOf } from '../outline'

/** All pictures of a plot at once, and what was advised between the last two. */
export function usePlotPictures(plotId: string) {
  const plot = useLoad(() => needed(call('getGisPlotDetails', plotId)))
  /** The latest address, should the list lack it. */
  const latest = useLoad(async () => (await call('getImageUrl', plotId))?.[0]?.generalHealthImage)
  const list = useLoad(async () => (await call('getImagesWithDates', plotId)) ?? [])
  const outline = useLoad(async () => boxOf((await call('getCoordinates', plotId))?.coordinates))

  const pictures = computed(() => list.data.value ?? [])
  const index = ref(0)
  // Every new list starts at its last picture: three pictures give index 2. An empty one gives 0,
  // not -1.
  watch(pictures, ({ length }) => (index.value = Math.max(0, length - 1)))
  // Also true for an empty list (0 >= -1), which lets `address` fall back to the latest picture
  // even when the list has none.
  const isLast = computed(() => index.value >= pictures.value.length - 1)
  const current = computed(() => pictures.value[index.value])

  const season = computed(() => plot.data.value?.seasonId)
  const period = computed(() => {
    // With a single picture `to` is undefined, so there is no period and no advice is asked for.
    const [from, to] = pictures.value.slice(-2)
    return from && to ? { from, to } : undefined
  })
  const advice = useLoad(async () => {
    if (!season.value || !period.value) return undefined
    const { from, to } = period.value
    const request = [season.value, plotId, from.datetime, to.datetime] as const
    const [byDay, days] = await Promise.all([
      call('getDiseasePestCropPlanner', ...request),
      call('getDiseasePestCropPlannerDates', ...request),
    ])
    // The list of days sets the order, and a day without an entry in `byDay` stays in it with no
    // advisories.
    return (days ?? []).map(({ date }) => ({ date, advisories: byDay?.[date] ?? [] }))
  }, [season, period])

  return {
    centre: computed(() => plot.data.value && locationOf(plot.data.value)),
    state: list.state,
    plot: plot.state,
    outline: outline.state,
    box: outline.data,
    current,
    address: computed(() => current.value?.data?.generalHealthImage ?? (isLast.value ? latest.data.value : undefined)),
    /** Square metres; nothing is known of a picture without figures. */
    area: computed(() => {
      // One missing figure counts as 0, so 10,000 healthy square metres alone give 10,000. Without
      // any `areaDistribution` the result is undefined rather than 0.
      const { healthyRegionArea = 0, unhealthyRegionArea = 0 } = current.value?.data?.areaDistribution ?? {}
      return current.value?.data?.areaDistribution && healthyRegionArea + unhealthyRegionArea
    }),
    hasOlder: computed(() => index.value > 0),
    hasNewer: computed(() => !isLast.value),
    // A step past either end finds no picture there and leaves the index alone.
    step(by: 1 | -1) {
      if (pictures.value[index.value + by]) index.value += by
    },
    /** That of the advice: none before the season is known. */
    period: computed(() => season.value && period.value && `${period.value.from.date} to ${period.value.to.date}`),
    advice,
  }
}
