/*
 * Reads and changes a user's notification settings, the units of a customer account, and the
 * account itself. Notification choices belong to the user, while the report hour and the units
 * also need the permission for customer settings. Values are checked against fixed choices before
 * they are stored.
 */
import type { SettingsMethods } from '../../../src/features/common/profile/backend'
import { endOtherLogins } from '../../protocol/logins'
import { provePassword } from '../../protocol/passwords'
import { agreesToWhatsapp, changeNotices, deleteUser, noticesOf, world } from '../../world'
import type { Handlers } from '../handlers'

const units = {
  currencyType: ['INR', 'USD'],
  measurementStandard: ['SI', 'USU'],
  rainfallMeasurementUnit: ['MM', 'INCHES'],
}

export const profileSettings: Handlers<SettingsMethods> = {
  getUserNotificationModes() {
    return noticesOf(this.signedIn()._id).modes
  },

  toggleNotificationMode(mode) {
    const { _id } = this.signedIn()
    const { modes } = noticesOf(_id)
    // An own-property check, so that inherited names such as toString are refused too.
    if (!Object.hasOwn(modes, mode)) this.fail(400, 'Unknown kind of notification')
    changeNotices(_id, { modes: { ...modes, [mode]: !modes[mode] } })
  },

  getWhatsappOptInStatus() {
    return agreesToWhatsapp(this.signedIn()._id)
  },

  setWhatsappNotificationConsentForUser(consent) {
    // Only a literal true counts as consent; any other value is stored as false.
    changeNotices(this.signedIn()._id, { whatsapp: consent === true })
  },

  getUserDailyReportTiming() {
    return { dailyReportTiming: noticesOf(this.signedIn()._id).reportTiming }
  },

  changeDailyReportTiming(timing) {
    const { _id } = this.need('UPDATE_CUSTOMER_SETTING')
    // Accepts just 0600 and 0700.
    if (!/^0[67]00$/.test(timing)) this.fail(400, 'Unknown hour')
    changeNotices(_id, { reportTiming: timing })
  },

  updateInternationalization({ customer, ...chosen }) {
    const user = this.need('UPDATE_CUSTOMER_SETTING')
    if (!customer || customer !== user.customer) return this.fail(403, 'This is not your account')
    // Empty choices are skipped and fields outside the table are never looked at. One unknown
    // value fails the whole call before anything is written.
    const known = Object.entries(units).filter(([field, values]) => {
      const value = chosen[field as keyof typeof units]
      return value && (values.includes(value) || this.fail(400, 'Unknown unit'))
    })
    const change = Object.fromEntries(known.map(([field]) => [field, chosen[field as keyof typeof units]]))
    // Merged over the present units: sending only currencyType leaves the other two as they were.
    world.customers.update(customer, (row) => (row.internationalization = { ...row.internationalization, ...change }))
  },

  checkMyPassword(digest) {
    provePassword(this, this.signedIn()._id, digest)
  },

  deleteMyAccount(reason, digest, userId) {
    // Without a reason the call ends before the password is even looked at.
    if (typeof reason !== 'string' || !reason) this.fail(400, 'account_delete_validation_message')
    provePassword(this, world.users.get(userId)?._id, digest)
    deleteUser(userId)
    endOtherLogins(userId)
  },
}
