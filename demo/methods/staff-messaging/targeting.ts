/*
 * Answers two staff questions about customer ids alike: each method names its own right, and
 * known() has the caller tested for it before the ids reach existing(), whose result goes back
 * unchanged.
 */
import type { TargetingMethods } from '../../../src/features/staff/staff-messaging/targeting/backend'
import type { Right } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import type { Handlers } from '../handlers'
import { existing } from './ownTargeting'

function known(caller: Caller, right: Right, ids: unknown) {
  caller.need(right)
  return existing(ids)
}

export const targeting: Handlers<TargetingMethods> = {
  getCustomerIds(ids) {
    return known(this, 'UPDATE_PUSH_NOTIFICATIONS_IM', ids)
  },

  getValidCustomerIdsForAnnouncementCSVValidation(ids) {
    return known(this, 'UPDATE_FEATURE_ALERT_IM', ids)
  },
}
