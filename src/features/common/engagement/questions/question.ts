import { call } from '@/backend'
import { patiently, showError } from '@/notices'
import type { FeedbackQuestion, QuestionType } from '../backend'

export type Kind = 'harvest' | 'season-start' | 'work'

const KINDS: Record<QuestionType, Kind> = {
  HARVEST_CROP_GDD_TRIGGER: 'harvest',
  TRANSPLANTATION_DATE: 'season-start',
  IRRIGATION_CONFIRM: 'work',
  SPRAY_CONFIRM: 'work',
}

/** Nothing for questions of a kind that nobody knows here. */
export const kindOf = ({ type }: FeedbackQuestion): Kind | undefined =>
  Object.hasOwn(KINDS, type) ? KINDS[type] : undefined

const underWay = new Set<Promise<unknown>>()
/** A refusal counts as under way until it could be read. */
const READ_AFTER = 5000

/** Sends an answer that needs no entries: its question is gone meanwhile, and a refusal is only told. */
export function send(answer: Promise<unknown>) {
  const sent = patiently(answer)
    .catch((error) => {
      showError(error)
      return new Promise((read) => setTimeout(read, READ_AFTER))
    })
    .finally(() => underWay.delete(sent))
  underWay.add(sent)
}

export const allSent = () => Promise.all(underWay)

export const askLater = ({ _id, customer, plotId, type, user }: FeedbackQuestion) =>
  send(call('userFeedbackAskLater', _id, { customer, plotId, type, user }))
