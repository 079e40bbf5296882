/*
 * Runs one survey from the route's query to its submission or skipping. The entries gather in one
 * reactive answer, and both ways out pass it through `send`. Submitting ends in thanks or in
 * leaving, while skipping leaves without waiting. Meanwhile the backend is asked whether the
 * survey is over, and a failed check counts as over.
 */
import { onScopeDispose, reactive, ref, watch } from 'vue'
import { call } from '@/backend'
import { now } from '@/format'
import { createToast, holdScreen, useUnsaved } from '@/notices'
import { currentRoute, go } from '@/session'
import { t } from '@/texts'
import { useSaving } from '@/ui/useSaving'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'

export const MOST_LETTERS = 500

/** One survey: what the grower answers, and how it goes out. */
export function useSurvey() {
  const { npsCode, channel } = currentRoute()?.query ?? {}
  const code = npsCode ? String(npsCode) : undefined

  const answer = reactive({
    score: undefined as number | undefined,
    topics: [] as string[],
    suggestion: '',
  })
  const isThanked = ref(false)
  const isOpen = whilePageIsOpen()
  onScopeDispose(holdScreen())
  useUnsaved(() => !!answer.suggestion && !isThanked.value)

  const leave = () => go('/dashboard', { replace: true })

  // The sync flush cuts a longer text as soon as it is assigned, so `send` never reads more than
  // 500 characters.
  watch(
    () => answer.suggestion,
    (text) => (answer.suggestion = text.slice(0, MOST_LETTERS)),
    { flush: 'sync' },
  )

  // An unchosen score is left out; scores start at 1, so the truth test drops no real one.
  const send = (how: { submittedOn: Date } | { skippedOn: Date }) =>
    call('submitNpsSurvey', {
      ...(answer.score && { npsRating: answer.score }),
      selectedTags: [...answer.topics],
      suggestionText: answer.suggestion,
      npsCode: code,
      channel: channel ? String(channel) : 'app',
      ...how,
    })
  const failed = () => createToast('error', t('nps_survey_error_message'), 'error')

  const { busy, save: submit } = useSaving({
    send: () => send({ submittedOn: now() }),
    done: (taken) => (taken ? void (isThanked.value = true) : leave()),
    failed,
  })

  /** Whoever skips isn't held up by the line. */
  function skip() {
    // While a submission is under way a skip would send the same survey a second time.
    if (busy.value) return
    send({ skippedOn: now() }).catch(failed)
    void leave()
  }

  /** A survey that is answered already, or that nobody knows, asks nothing more. */
  call('checkUserSubmittedData', code, now())
    .catch(() => true)
    .then((isOver) => {
      // The check may answer late, and must not then pull the grower away from another page, the
      // thanks or a running submission.
      if (isOver && isOpen() && !isThanked.value && !busy.value) void leave()
    })

  return { answer, isThanked, busy, submit, skip }
}
