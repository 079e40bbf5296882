import { inject, provide, ref, shallowRef, type InjectionKey } from 'vue'
import { sameValue, snapshot, type RemoteError } from '@/backend'
import { reportFault } from '@/errors'
import { beforeSaving, confirm, dropUnsaved, hasUnsaved, mayLose, pageName, patiently, tellLost } from '@/notices'
import { whilePageIsOpen } from '../whilePageIsOpen'
import { storedNow } from './storedNow'

/** Tells whether the record that a form began with has changed while somebody wrote, and shows it as it is now. */
export interface Overtaking {
  isOvertaken: () => boolean
  showNewer: () => unknown
  /** Reads the record once more. */
  look: () => Promise<unknown>
  /** The record has changed by the form itself. */
  noteSaved: () => void
}

const OVERTAKING: InjectionKey<Overtaking | undefined> = Symbol('overtaking')

/** Pictures that are kept from strangers get another address with each answer. */
const SIGNATURE = /\?[^\s"'<>\\]*\bsig(nature)?=[^\s"'<>\\]*/gi
const comparable = (record: unknown): unknown =>
  JSON.parse(JSON.stringify(snapshot(record) ?? null).replace(SIGNATURE, ''))

interface Source<T> {
  read: () => Promise<T>
  /** Begins the form anew. */
  show: (newer: T) => unknown
  /** What of the record the form writes: the rest may change by itself. */
  written?: (record: T) => unknown
}

/** For whatever gives a form its record, of which others may make another one meanwhile. */
export function useBeginning<T>({ read, show, written = (record) => record }: Source<T>) {
  /** Came while somebody wrote. */
  const newer = shallowRef<T>()
  /** As it came: the form may change what it was given. */
  let begunWith: unknown
  const isSame = (now: T) => sameValue(comparable(written(now)), begunWith)

  const overtaking: Overtaking = {
    isOvertaken: () => newer.value !== undefined,
    async showNewer() {
      const found = newer.value
      if (found === undefined || (hasUnsaved() && !(await mayLose()))) return
      dropUnsaved()
      show(found)
    },
    async look() {
      const now = await storedNow<T | undefined>(read(), undefined)
      if (now === undefined) return
      begunWith ??= comparable(written(now))
      newer.value = isSame(now) ? undefined : now
    },
    noteSaved: () => (begunWith = newer.value = undefined),
  }
  return {
    newer,
    isSame,
    begin(record: T) {
      newer.value = undefined
      begunWith = comparable(written(record))
    },
    provideOvertaking: () => provide(OVERTAKING, overtaking),
  }
}

/** For the form that begins with the record of its page: `maySave` asks before the change of another is saved over. */
export function useOvertaking() {
  const overtaking = inject(OVERTAKING, undefined)
  // What lies inside the form changes the form, not the record.
  provide(OVERTAKING, undefined)
  const isOpen = whilePageIsOpen()
  const isLooking = ref(false)

  /**
   * Looks right before a save. Without an answer the save goes on, also for who has left the page meanwhile; but not
   * where a question follows that nobody is there to answer.
   */
  async function maySave(isQuestion = false) {
    if (!overtaking) return true
    if (isLooking.value) return false
    const page = pageName()
    isLooking.value = true
    try {
      const looking = isQuestion ? overtaking.look() : beforeSaving(overtaking.look)
      await patiently(looking, () => !isQuestion || isOpen())
    } catch (error) {
      reportFault(error)
      // Who has signed out saves nothing any more, least of all for the next one.
      if ((error as RemoteError).silent) {
        tellLost(page, error)
        return false
      }
    } finally {
      isLooking.value = false
    }
    if (isQuestion && !isOpen()) return false
    if (!overtaking.isOvertaken()) return true
    if (!isOpen()) {
      tellLost(page, 'record_changed')
      return false
    }
    return confirm({
      title: 'save_over_question',
      text: 'save_over_question_help',
      tone: 'warning',
      confirmLabel: 'page_plotDetails_save',
    })
  }
  return {
    isOvertaken: () => !!overtaking?.isOvertaken(),
    showNewer: () => overtaking?.showNewer(),
    noteSaved: () => overtaking?.noteSaved(),
    isLooking,
    maySave,
  }
}
