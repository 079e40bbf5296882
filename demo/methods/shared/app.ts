import type { AppMethods } from '../../../src/app/backend'
import type { PhoneMethods } from '../../../src/phone/backend'
import type { SurveyMethods } from '../../../src/session/survey'
import { limit } from '../../protocol/limits'
import { cropOf, ownPlots } from '../../world'
import type { Handlers } from '../handlers'

/** Registration ids of phones, by device. */
const phones = new Map<string, { user: string; registration: string; platform: string }>()

export const app: Handlers<AppMethods & PhoneMethods & SurveyMethods> = {
  trackAppPage() {
    limit(`pages over ${this.line.id}`, 600, 5)
  },

  getCustomerMetricsForAnalytics(billingPlan) {
    const crops = new Set(ownPlots(this.signedIn()).flatMap((plot) => cropOf(plot)?.crop ?? []))
    return {
      billingPlan: billingPlan ?? '',
      crops: [...crops].join(', '),
      emailNotification: 'Yes',
      pushNotification: 'Yes',
      smsNotification: 'No',
    }
  },

  isNpsSurveyDue() {
    this.signedIn()
    return undefined
  },

  saveFCMToken(registration, device, platform) {
    phones.set(device, { user: this.signedIn()._id, registration, platform })
  },

  expireFCMTokenManually(device) {
    if (phones.get(device)?.user === this.signedIn()._id) phones.delete(device)
  },

  updateNotificationOpenStatus() {
    this.signedIn()
  },

  updateNotificationOpenStatusForGeneralNotifications() {
    this.signedIn()
  },

  getInAppUpdateConfig: () => ({ flexibleUpdateStalenessDays: 2, immediateUpdateStalenessDays: 14 }),
}
