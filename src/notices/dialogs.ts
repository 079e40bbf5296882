import { markRaw, ref, shallowRef, type Component, type Ref } from 'vue'
import { whileSaving } from './entries'
import { tellSavedLate } from './lateSaves'
import { patiently } from './longWait'
import { pageName, tellFailed } from './lostSaves'
import { showError } from './toast'

export interface Question {
  title: string
  text?: string
  /** Values that change, shown as a From/To table. */
  changes?: { label: string; from: string; to: string }[]
  /** More content, for example a date field. */
  content?: Component
  contentProps?: Record<string, unknown>
  confirmLabel?: string
  cancelLabel?: string
  tone?: 'warning' | 'danger' | 'normal'
  /** The call behind "yes". The question stays open until its answer, and with its entries after a refusal. */
  send?: () => Promise<unknown>
}

/** "Closed" is neither: dismissed, or left behind with its page. */
export type Outcome = 'yes' | 'no' | 'closed'

/** Texts of a question are text keys or plain words. */
export const openQuestion = shallowRef<Question & { busy: Ref<boolean>; answer: (outcome: Outcome) => void }>()

/** Counts how often all that was asked has been left behind. */
let departures = 0

/** Asks before something far-reaching. A new question closes the old one. */
export function ask(question: Question): Promise<Outcome> {
  openQuestion.value?.answer('closed')
  return new Promise((resolve) => {
    const busy = ref(false)
    const isOpen = () => openQuestion.value?.answer === answer

    function end(outcome: Outcome) {
      if (isOpen()) openQuestion.value = undefined
      resolve(outcome)
    }

    async function send(call: () => Promise<unknown>) {
      const page = pageName()
      const began = departures
      busy.value = true
      try {
        await patiently(whileSaving(call))
        if (began === departures) return end('yes')
        tellSavedLate()
        end('closed')
      } catch (error) {
        tellFailed(page, error, isOpen() && showError)
        if (!isOpen()) end('closed')
      } finally {
        busy.value = false
      }
    }

    function answer(outcome: Outcome) {
      // What is under way can't be taken back: the question may go, its outcome comes with the answer.
      if (busy.value) {
        if (outcome !== 'yes' && isOpen()) openQuestion.value = undefined
      } else if (outcome === 'yes' && question.send) void send(question.send)
      else end(outcome)
    }

    openQuestion.value = { ...question, content: question.content && markRaw(question.content), busy, answer }
  })
}

/** Whether the answer is yes. */
export const confirm = async (question: Question) => (await ask(question)) === 'yes'

export interface OpenDialog {
  component: Component
  props: Record<string, unknown>
}

export const openDialog = shallowRef<OpenDialog>()

/** Shows one dialog component over the page, built afresh each time. It closes itself by emitting `close`. */
export function showDialog(component: Component, props: Record<string, unknown> = {}) {
  openDialog.value = { component: markRaw(component), props }
}

export const closeDialog = () => {
  openDialog.value = undefined
}

/** For a change of what they are about: the page or the customer. */
export function closeDialogs() {
  departures++
  closeDialog()
  openQuestion.value?.answer('closed')
}
