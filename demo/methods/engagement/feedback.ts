/*
 * Lists the questions a signed-in user has not answered yet and stores the replies, each of which
 * passes through one function that checks whose question it is before it writes.
 */
import type { FeedbackMethods } from '../../../src/features/common/engagement/backend'
import type { Caller } from '../../protocol/caller'
import { feedbackQuestions } from '../../world'
import type { Handlers } from '../handlers'

/** Only the id of what a client sends back is believed: the question is the one that was asked. */
function answer(caller: Caller, id: unknown, given: unknown) {
  const user = caller.signedIn()
  const question = feedbackQuestions.get(String(id))
  // An unknown id and a question put to another user fail in the same way, so the reply does not
  // tell which ids exist.
  if (!question || question.user !== user._id) caller.fail(404, 'Not found')
  feedbackQuestions.update(String(id), { answer: given })
}

export const feedback: Handlers<FeedbackMethods> = {
  'getUserFeedback/v2'() {
    const { _id } = this.signedIn()
    // Any stored answer takes a question off this list, 'later' and 'not yet' included, because
    // only undefined counts as open.
    return feedbackQuestions.find(({ user, answer: given }) => user === _id && given === undefined)
  },

  saveFeedbackGDD({ _id }) {
    answer(this, _id, 'yes')
  },

  userFeedbackFalseTrigger({ _id }) {
    answer(this, _id, 'no')
  },

  userFeedbackAskLater(id) {
    answer(this, id, 'later')
  },

  delayTransplantationFeedback(id) {
    answer(this, id, 'not yet')
  },

  saveFeedback({ _id, startTime, endTime, waterAmount }) {
    answer(this, _id, { startTime, endTime, waterAmount })
  },
}
