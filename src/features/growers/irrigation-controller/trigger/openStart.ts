import { computed, ref, watch } from 'vue'
import { deviceStore } from '@/backend'
import { clockAhead } from '@/format'
import type { IrrigationStatusRecord } from '../backend'

/** So long (ms) a valve may take to open. */
export const STARTS_WITHIN = 10 * 60_000
/** Most have opened by then. */
const OPENS_SOON = 60_000

const device = deviceStore()

/** Whether the controller tells what became of a start. Queued or "stopped" alone, the valve may be still to open. */
function settles({ status, pastIrrigationData }: IrrigationStatusRecord, orderedAt: number) {
  if (status === 'START_QUEUED') return false
  if (status !== 'STOPPED') return !!status
  const lastBegan = +new Date(pastIrrigationData?.startTime ?? NaN) + clockAhead.value
  // A clock that has been put right tells nothing about the time between.
  return lastBegan >= orderedAt || Math.abs(Date.now() - orderedAt) >= STARTS_WITHIN
}

/** A start that the status may not show yet. It outlives its page, and counts in every window. */
export function useOpenStart(plotId: string) {
  const key = `waterStarted ${plotId}`
  /** By the device's own clock: a page that has just loaded knows no other. */
  const noted = () => Number(device.getItem(key)) || undefined
  const orderedAt = ref(noted())
  const isNew = ref(false)

  watch(
    orderedAt,
    (ordered = 0, _, onCleanup) => {
      const left = ordered + OPENS_SOON - Date.now()
      isNew.value = left > 0
      const timer = setTimeout(() => (isNew.value = false), left)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true },
  )

  /** Another page or window may have ordered or settled it. */
  const follow = () => void (orderedAt.value = noted())

  return {
    isOpen: computed(() => !!orderedAt.value),
    isNew,
    follow,
    note() {
      device.setItem(key, String(Date.now()))
      follow()
    },
    forget() {
      device.removeItem(key)
      follow()
    },
    hear(answer: IrrigationStatusRecord) {
      const ordered = noted()
      if (ordered && settles(answer, ordered)) device.removeItem(key)
      follow()
    },
  }
}
