/*
 * Feeds the alarms of the caller's customer, as records made by `alarmRecord`.
 */
import type { AlarmRulePublications } from '../../src/features/growers/alarm-rules/backend'
import type { Feeds } from '../protocol/publication'
import { alarmRecord, alarms } from '../world'

export const alarmRules: Feeds<AlarmRulePublications> = {
  allRuleAlerts() {
    const documents = () => {
      // Lacking the right gives `false`, which matches no customer id: an empty list, not an
      // error.
      const customer = this.may('VIEW_RULE') && this.signedIn().customer
      return alarms.find((alarm) => alarm.customer === customer).map(alarmRecord)
    }
    return [{ collection: 'rules', tables: [alarms], documents }]
  },
}
