import { markRaw, shallowRef, type Component } from 'vue'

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
}

/** Texts of a question are text keys or plain words. */
export const openQuestion = shallowRef<Question & { answer: (yes: boolean) => void }>()

/** Asks before something far-reaching. Dismissing counts as no; a new question answers the old one with no. */
export function confirm(question: Question): Promise<boolean> {
  openQuestion.value?.answer(false)
  return new Promise((resolve) => {
    const answer = (yes: boolean) => {
      if (openQuestion.value?.answer === answer) openQuestion.value = undefined
      resolve(yes)
    }
    openQuestion.value = { ...question, content: question.content && markRaw(question.content), answer }
  })
}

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
