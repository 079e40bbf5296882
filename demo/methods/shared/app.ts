/*
 * Answers the app's housekeeping calls: page counts, figures for analytics, the survey, phone
 * registrations and opened notices. Registrations are kept in memory by device, so a restart
 * empties them and a later user of the same phone replaces the earlier one.
 */
import type { AppMethods } from '../../../src/app/backend'
import type { PhoneMethods } from '../../../src/phone/backend'
import type { SurveyMethods } from '../../../src/session/survey'
import { limit } from '../../protocol/limits'
import { cropOf, dueSurvey, noteOpened, noticesOf, ownPlots } from '../../world'
import type { Handlers } from '../handlers'

/** Registration ids of phones, by device. */
const phones = new Map<string, { user: string; registration: string; platform: string }>()

const yesOrNo = (value: boolean) => (value ? 'Yes' : 'No')

export const app: Handlers<AppMethods & PhoneMethods & SurveyMethods> = {
  trackAppPage() {
    limit(`pages over ${this.line.id}`, 600, 5)
  },

  getCustomerMetricsForAnalytics(billingPlan) {
    const user = this.signedIn()
    const { EMAIL, PUSH, SMS } = noticesOf(user._id).modes
    // Plots without a crop add nothing, and the set names a crop once: two plots of A and one of B
    // give "A, B".
    const crops = new Set(ownPlots(user).flatMap((plot) => cropOf(plot)?.crop ?? []))
    return {
      billingPlan: billingPlan ?? '',
      crops: [...crops].join(', '),
      emailNotification: yesOrNo(EMAIL),
      pushNotification: yesOrNo(PUSH),
      smsNotification: yesOrNo(SMS),
    }
  },

  isNpsSurveyDue() {
    return dueSurvey(this.signedIn()._id)?._id
  },

  saveFCMToken(registration, device, platform) {
    phones.set(device, { user: this.signedIn()._id, registration, platform })
  },

  expireFCMTokenManually(device) {
    // The user must match, so a late call by an earlier user of the phone leaves the registration
    // of the present one alone.
    if (phones.get(device)?.user === this.signedIn()._id) phones.delete(device)
  },

  updateNotificationOpenStatus(notificationComposerId) {
    noteOpened(notificationComposerId, this.signedIn()._id)
  },

  updateNotificationOpenStatusForGeneralNotifications() {
    this.signedIn()
  },

  getInAppUpdateConfig: () => ({ flexibleUpdateStalenessDays: 2, immediateUpdateStalenessDays: 14 }),
}
