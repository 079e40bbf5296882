import { watch } from 'vue'
import { call, collection, sameValue, userId } from '@/backend'
import { aMoment, LIMITS } from '@/limits'
import { showError } from '@/notices'
import { go } from '@/session'
import { localizeDynamically, mergeIrrigationTexts, updateCropV2Localization } from '@/texts'
import { usePages } from '@/ui/lists'
import { onReturn } from '@/ui/onReturn'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { AlertRecord } from '../backend'
import { targetOf } from './target'

const SIZE = 10

/** Changes whenever the user, on whichever phone, has alerts that are new or newly read. */
const news = collection('unseenAlertsExists')

async function fetchIrrigationTexts(alerts: readonly AlertRecord[]) {
  const keys = alerts.flatMap(({ type, withIrrigationFramework, message }) =>
    type === 'SMART_IRRIGATION' && withIrrigationFramework && message && localizeDynamically(message) === message
      ? message
      : [],
  )
  if (keys.length) mergeIrrigationTexts(await call('getAllSmartIrrigationLocalization', [...new Set(keys)]))
}

async function fetchPage(page: number): Promise<AlertRecord[]> {
  const alerts = (await call('alertsWithLimitData', page, true)) ?? []
  updateCropV2Localization(alerts[0]?.pestV2Localization)
  // They also take them later.
  await aMoment(
    fetchIrrigationTexts(alerts).catch(() => {}),
    LIMITS.texts,
  )
  return alerts
}

/** The user's alerts, newest first, with their marks as the backend and the user's other phones know them. */
export function useFeed() {
  const pages = usePages(fetchPage)
  const { items } = pages

  const isOpen = whilePageIsOpen()

  /** Marks on their way from here: the changes that they make are known already. */
  let own = 0
  function mark(sent: Promise<unknown>) {
    own++
    return sent.finally(() => own--)
  }
  const tellSeen = () => void mark(call('markAllAsSeen')).catch(() => {})
  tellSeen()

  /** Marked from here: an answer that was on its way meanwhile doesn't know it yet. */
  const readHere = new Set<string>()
  const withMarks = (alert: AlertRecord) => (readHere.has(String(alert._id)) ? { ...alert, read: true } : alert)

  /** Everything up to the first page that holds nothing new or changed; what is older comes when one scrolls there. */
  async function findChanges() {
    const known = new Map(items.value.map((alert) => [String(alert._id), alert]))
    const last = String(items.value.at(-1)?._id)
    const found: AlertRecord[] = []
    for (let page = 0; isOpen(); page++) {
      const alerts = await fetchPage(page)
      const end = alerts.findIndex(({ _id }) => String(_id) === last)
      found.push(...(end < 0 ? alerts : alerts.slice(0, end + 1)))
      const isOver = alerts.every((alert) => sameValue(known.get(String(alert._id)), withMarks(alert)))
      if (isOver || end >= 0 || alerts.length < SIZE) break
    }
    return found
  }

  let comparing = false
  let again = false
  /** Brings what has changed since the pages were fetched; without an answer they stay as they are. */
  async function compare() {
    // That there are none is said only by a new answer.
    if (!items.value.length) return pages.restart()
    again = comparing
    if (comparing) return
    comparing = true
    try {
      const found = await findChanges()
      if (isOpen()) pages.update(found.map(withMarks))
    } catch {
      // the next change or visit tells
    } finally {
      comparing = false
      if (again && isOpen()) void compare()
    }
  }

  watch(
    () => news.findOne(userId.value),
    (now, before) => {
      const isUnseen = now?.exists && !before?.exists
      // A mark made here brings nothing unseen. What stood there before the pages is in them.
      if (!now || (own && !isUnseen) || (!before && pages.state.data === undefined)) return
      if (now.exists) tellSeen()
      void compare()
    },
    { flush: 'sync' },
  )
  onReturn(compare)

  return {
    pages,
    open(alert: AlertRecord) {
      const id = String(alert._id)
      readHere.add(id)
      pages.change(id, { read: true })
      mark(call('markasread', alert._id)).catch(() => {
        readHere.delete(id)
        void compare()
      })
      const target = targetOf(alert)
      if (target) void go(target)
    },
    markAllRead() {
      const marked = items.value.filter(({ read }) => !read).map(({ _id }) => String(_id))
      for (const id of marked) readHere.add(id)
      pages.update(items.value.map(withMarks))
      mark(call('markAllAsRead')).catch((error) => {
        for (const id of marked) readHere.delete(id)
        showError(error)
        void compare()
      })
    },
  }
}
