/*
 * Shows and updates user profiles, and returns the billing details of the caller's customer
 * account. Everything that a user types passes through text, which turns other types into an empty
 * string, and an update is written only after all its checks have passed.
 */
import type { ProfileMethods } from '../../../src/features/common/profile/backend'
import { billingDetails, userByMobile, world } from '../../world'
import type { Handlers } from '../handlers'

const text = (value: unknown) => (typeof value === 'string' ? value.trim().slice(0, 200) : '')

export const profile: Handlers<ProfileMethods> = {
  usersIAmFollowing() {
    this.signedIn()
    return []
  },

  getPublicProfile(userId) {
    this.signedIn()
    const shown = world.users.get(userId)?.profile ?? this.fail(404, 'This user is not here any more')
    // Fields are picked by name, so others in the profile, such as lang, stay private.
    const { name, region, profession, land, crops, imageUrl } = shown
    return { profile: { name, region, profession, land, crops, imageUrl } }
  },

  updateProfile(update) {
    const { _id, username, emails, profile } = this.signedIn()
    const mobile = text(update.phone)
    if (!/^\d{10}$/.test(mobile)) this.fail(400, 'onboarding_v4_page_login_mobile_number_valid_format')
    // Keeping one's own number is fine; only a changed number is looked up among the other
    // accounts.
    if (mobile !== username && userByMobile(mobile)) this.fail(409, 'This mobile number has an account already')
    if (!text(update.name)) this.fail(400, 'page_profile_your_name')
    const address = text(update.email)
    const { name, region, profession, crops, imageUrl, lang } = update
    // An unchanged address keeps its verified flag, a new one starts unverified, and an empty one
    // clears the list. The old profile is spread first so that fields missing from this form, such
    // as land, survive.
    world.users.update(_id, {
      username: mobile,
      emails: !address ? undefined : address === emails?.[0]?.address ? emails : [{ address, verified: false }],
      profile: {
        ...profile,
        name: text(name),
        region: text(region),
        profession: text(profession),
        crops: text(crops),
        // A picture from elsewhere would tell a stranger who looks at it.
        imageUrl: /^\/(?![/\\])/.test(imageUrl) ? text(imageUrl) : profile?.imageUrl,
        lang: /^\w\w$/.test(lang) ? lang : profile?.lang,
      },
    })
  },

  getCustomerBillingDetailsProfile() {
    const customer = world.customers.get(this.signedIn().customer) ?? this.fail(404, 'Unknown customer')
    return billingDetails(customer)
  },
}
