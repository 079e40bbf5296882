/*
 * Holds a growing stretch of a plot's pictures and an index to the one shown. The first answer
 * fills the stretch; `step` moves within it and, at an edge, fetches more and joins them on before
 * moving. Outlines are kept by id in `markers`, apart from the pictures, so that `box` follows
 * whichever picture is current. A change of plot or wanted picture loads a new stretch, which
 * replaces the old one.
 */
import { computed, ref, shallowReactive, shallowRef, watch } from 'vue'
import { call, needed } from '@/backend'
import { createToast } from '@/notices'
import { useLoad } from '@/ui/useLoad'
import { useSaving } from '@/ui/useSaving'
import type { HealthPicture, PlotMarker } from '../backend'
import { boxOf } from '../outline'

type Side = 'older' | 'newer'

interface More {
  found: HealthPicture[]
  isEnd: boolean
}

/** A plot's pictures, of which one is shown; older and newer ones are fetched as one goes there. */
export function useHealthPictures(plotId: () => string, wanted: () => string | undefined) {
  // Asked again whenever the plot or the wanted picture changes.
  const first = useLoad(() => needed(call('getInitialSatelliteImagery', plotId(), wanted())), [plotId, wanted])

  const pictures = shallowRef<HealthPicture[]>([])
  const index = ref(0)
  const ended = ref<Record<Side, boolean>>({ older: false, newer: false })
  const current = computed<HealthPicture | undefined>(() => pictures.value[index.value])

  /** By id. Each is fetched once. */
  const markers = shallowReactive(new Map<string, PlotMarker>())

  watch(first.data, (answer) => {
    const { records = [], noMoreLeftRecords, noMoreRightRecords, initialMarker } = answer ?? {}
    const marked = records.findIndex(({ isCurrentRecord }) => isCurrentRecord)
    if (records.length && marked < 0) createToast('error', 'No current record found!', 'error')
    // Without a marked record the last one is shown, the newest. This must be set before the
    // mapping below, which compares with it to find the record that gets the accompanying outline.
    index.value = marked < 0 ? Math.max(0, records.length - 1) : marked
    pictures.value = records.map((record, at) =>
      at === index.value && initialMarker
        ? { ...record, plotMarkerId: record.plotMarkerId ?? initialMarker._id }
        : record,
    )
    ended.value = { older: !!noMoreLeftRecords, newer: !!noMoreRightRecords }
    if (initialMarker) markers.set(initialMarker._id, initialMarker)
  })

  const markerId = computed(() => current.value?.plotMarkerId)
  // Returns nothing: its result is the entry in `markers`, from which `box` is computed. An id
  // already held needs no call.
  const marker = useLoad(async () => {
    const id = markerId.value
    if (id && !markers.has(id)) markers.set(id, await needed(call('getPlotMarkerById', id)))
  }, [markerId])

  // Brings the differently named answers of both sides into one shape. The date is that of the
  // picture at the edge, from which the backend looks further.
  async function fetchMore(side: Side, { dateOfUpload }: HealthPicture): Promise<More> {
    if (side === 'older') {
      const { leftRecords = [], noMoreLeftRecords } = await needed(
        call('getPreviousSatelliteImages', plotId(), dateOfUpload),
      )
      return { found: leftRecords, isEnd: !!noMoreLeftRecords }
    }
    const { rightRecords = [], noMoreRightRecords } = await needed(
      call('getNextSatelliteImages', plotId(), dateOfUpload),
    )
    return { found: rightRecords, isEnd: !!noMoreRightRecords }
  }

  const more = useSaving({
    isQuestion: true,
    send: fetchMore,
    // Compares by identity, which works because `pictures` is shallow and hands out the very
    // objects it was given. Steps are refused during a fetch, so another current picture means
    // that the list was replaced.
    done({ found, isEnd }, side, from) {
      // Another plot or picture was asked for meanwhile.
      if (current.value !== from) return
      ended.value = { ...ended.value, [side]: isEnd }
      if (!found.length) return
      pictures.value = side === 'older' ? [...found, ...pictures.value] : [...pictures.value, ...found]
      // Older pictures go in front and shift the rest: with 3 and 4 put before 5 and 6, index 1 is
      // picture 4, the neighbour of 5. Newer ones shift nothing, so the next index is the first of
      // them.
      index.value = side === 'older' ? found.length - 1 : index.value + 1
    },
  })

  const isAtEnd = (side: Side) => index.value === (side === 'older' ? 0 : pictures.value.length - 1)

  return {
    state: first.state,
    isEmpty: computed(() => first.data.value !== undefined && !first.data.value.records?.length),
    current,
    box: computed(() => boxOf(markers.get(markerId.value ?? '')?.coordinates)),
    marker: marker.state,
    isFetching: more.busy,
    // At an edge this stays true until the backend has said that nothing lies beyond, so a step
    // may be on offer before its picture is loaded.
    has: (side: Side) => !!current.value && !(isAtEnd(side) && ended.value[side]),
    // Ignored while a fetch runs, so quick taps cannot ask for the same stretch twice. At an edge
    // the index moves only in `done`.
    step(side: Side) {
      if (more.busy.value || !current.value) return
      if (isAtEnd(side)) void more.save(side, current.value)
      else index.value += side === 'older' ? -1 : 1
    },
  }
}
