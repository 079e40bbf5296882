/*
 * Feeds all billing plans to callers with the right to manage information, which is checked on
 * each read.
 */
import type { ServiceSettingsPublications } from '../../src/features/staff/service-settings/backend'
import type { Feeds } from '../protocol/publication'
import { billingPlans } from '../world'

export const serviceSettings: Feeds<ServiceSettingsPublications> = {
  getALLBillingPlan() {
    const documents = () => {
      this.need('VIEW_INFORMATION_MANAGEMENT')
      return billingPlans.all()
    }
    return [{ collection: 'billingPlan', tables: [billingPlans], documents }]
  },
}
