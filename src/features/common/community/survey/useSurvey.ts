import { computed, onScopeDispose, reactive, ref, watch } from 'vue'
import { call } from '@/backend'
import { now } from '@/format'
import { createToast } from '@/notices'
import { currentRoute, go } from '@/session'
import { t } from '@/texts'
import { useSaving } from '@/ui/useSaving'

export const MOST_LETTERS = 500
/** Whoever skips isn't held up by a bad line. */
const PATIENCE = 5000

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
  let isOpen = true
  let timer: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => {
    isOpen = false
    clearTimeout(timer)
  })

  const leave = () => go('/dashboard', { replace: true })

  watch(
    () => answer.suggestion,
    (text) => (answer.suggestion = text.slice(0, MOST_LETTERS)),
    { flush: 'sync' },
  )

  const send = (how: { submittedOn: Date } | { skippedOn: Date }) =>
    call('submitNpsSurvey', {
      ...(answer.score && { npsRating: answer.score }),
      selectedTags: [...answer.topics],
      suggestionText: answer.suggestion,
      npsCode: code,
      channel: channel ? String(channel) : 'app',
      ...how,
    })
  const failed = () => {
    clearTimeout(timer)
    if (isOpen) createToast('error', t('nps_survey_error_message'), 'error')
  }

  const submitting = useSaving({
    send: () => send({ submittedOn: now() }),
    done: (taken) => (taken ? void (isThanked.value = true) : leave()),
    failed,
  })
  const skipping = useSaving({ send: () => send({ skippedOn: now() }), done: leave, failed, showsProgress: true })
  const isSending = computed(() => submitting.busy.value || skipping.busy.value)

  function skip() {
    if (isSending.value) return
    timer = setTimeout(leave, PATIENCE)
    void skipping.save()
  }

  /** A survey that is answered already, or that nobody knows, asks nothing more. */
  call('checkUserSubmittedData', code, now())
    .catch(() => true)
    .then((isOver) => {
      if (isOver && isOpen && !isThanked.value && !isSending.value) void leave()
    })

  return {
    answer,
    isThanked,
    submitting,
    skipping,
    isSending,
    submit: () => isSending.value || submitting.save(),
    skip,
  }
}
