/*
 * Takes survey answers and ratings of the app. A survey belongs to one user, and both survey
 * handlers compare that user with the caller; the rating handlers need no signed-in user and are
 * limited per line instead.
 */
import type { RatingMethods, SurveyAnswerMethods } from '../../../src/features/common/community/backend'
import { limit } from '../../protocol/limits'
import { surveys } from '../../world'
import type { Handlers } from '../handlers'

/**
 * A visit may come without a store, hence undefined and null.
 */
const STORES = [undefined, null, 'APP_STORE', 'PLAY_STORE']

/** Growers' opinions of the service: surveys and the rating in the stores. */
export const opinions: Handlers<SurveyAnswerMethods & RatingMethods> = {
  checkUserSubmittedData(code) {
    const { _id } = this.signedIn()
    const survey = surveys.get(code ?? undefined)
    // The survey of another user gives false, just like one that is unknown or unanswered.
    return survey?.user === _id && !!survey.answer
  },

  submitNpsSurvey(answer) {
    const { _id } = this.signedIn()
    const survey = surveys.get(answer.npsCode)
    if (survey?.user === _id) surveys.update(survey._id, { answer })
    // The answer is true even when nothing was stored, so it does not reveal whether the code
    // belongs to somebody else.
    return true
  },

  saveAnonymousUserMetrics(_isVisit, store) {
    limit(`rating visits over ${this.line.id}`, 60, 5)
    if (!STORES.includes(store)) this.fail(400, 'Unknown store')
  },

  saveAppRatingMetrics() {
    limit(`ratings over ${this.line.id}`, 60, 5)
  },
}
