/*
 * Holds the checks on a new account and the cut-down view of a user that may be sent out.
 * checkAccount stops at the first rule broken, and the lookup for a taken number comes last, after
 * the format is known to be right. publicFields names what it lets through, so a new field of User
 * stays hidden until it is added there.
 */
import type { User } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import { userByMobile } from '../../world'

/**
 * Blank text is refused, and the 200 characters are counted before trimming.
 */
export const isName = (value: unknown) => typeof value === 'string' && !!value.trim() && value.length <= 200

/** Ends the call unless somebody new can sign in with this. */
export function checkAccount(
  { fail }: Pick<Caller, 'fail'>,
  { username, password, email, name }: { username: string; password: string; email?: string; name: string },
) {
  if (!isName(name)) fail(400, 'A user needs a name')
  if (!/^\d{7,15}$/.test(String(username))) fail(400, 'onboarding_v4_page_login_mobile_number_valid_format')
  if (typeof password !== 'string' || password.length < 5) fail(400, 'A password needs at least five characters')
  // The email is optional: undefined and an empty string both skip this check.
  if (email && !/^\S+@\S+$/.test(email)) fail(400, 'page_signup_email_valide_error')
  if (userByMobile(username)) fail(409, 'This mobile number has an account already')
}

/** What others may see of a user: nothing with which one signs in. */
export const publicFields = ({ _id, username, emails, roles, user_role, profile, ...user }: User): User => ({
  _id,
  username,
  countryCode: user.countryCode,
  emails,
  roles,
  user_role,
  customer: user.customer,
  distributor: user.distributor,
  scope: user.scope,
  plotEntitlement: user.plotEntitlement,
  profile: profile && {
    name: profile.name,
    onBoarded: profile.onBoarded,
    skipOnboardingSteps: profile.skipOnboardingSteps,
  },
})
