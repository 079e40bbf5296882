/*
 * Signs users in and out, creates accounts and changes or resets passwords. For a new account, a
 * code is sent to the number, validateMobileNumber checks it and remembers the visitor in
 * confirmed, and registerNewAccount insists on that entry. For a reset, the code is checked again
 * together with the new password, so nothing is remembered in between. The line holds the login
 * token while the caller holds the user id; signing in sets both and signing out clears both.
 */
import { randomUUID } from 'node:crypto'
import type { SignInMethods } from '../../../src/features/common/sign-in/backend'
import { fail, type Caller } from '../../protocol/caller'
import { isCode, sendCode, useUpCode } from '../../protocol/codes'
import { limit } from '../../protocol/limits'
import { createLogin, endLogin, endOtherLogins, findLogin } from '../../protocol/logins'
import { isDigest, isPassword, passwordDigest, provePassword, setPassword } from '../../protocol/passwords'
import { ShortLived } from '../../protocol/shortLived'
import { rights, userByMobile, world } from '../../world'
import type { Handlers } from '../handlers'

interface Digest {
  digest: string
  algorithm: 'sha-256'
}

interface Credentials {
  resume?: string
  user?: { username?: string; email?: string }
  password?: Digest
}

const MOBILE = /^\d{10}$/
const SHORTEST_PASSWORD = 3
/** Numbers whose one-time code was right, with the visitor who knew it: the line may break before the account is made. */
const confirmed = new ShortLived<string>(15 * 60_000)

/**
 * Gives true or throws, so callers can ignore the result. The type is tested because the value
 * comes straight from the client.
 */
const checkPassword = (password: unknown) =>
  (typeof password === 'string' && password.length >= SHORTEST_PASSWORD) ||
  fail(400, 'A password needs at least three characters')

/**
 * A username, which is a mobile number, takes precedence over an email address. Only an address
 * marked verified: false is passed over; one without the mark counts, as registerNewAccount stores
 * it that way.
 */
function findUser({ username, email }: { username?: string; email?: string } = {}) {
  if (username) return userByMobile(username)
  const address = email?.toLowerCase()
  return address
    ? world.users.find(
        (user) => !!user.emails?.some((e) => e.verified !== false && e.address.toLowerCase() === address),
      )[0]
    : undefined
}

function signInLine(caller: Caller, userId: string, token: string, expires: Date) {
  caller.line.token = token
  caller.setUserId(userId)
  return { id: userId, token, tokenExpires: expires }
}

/** Messages cost money and patience. */
function limitCodes({ line }: Caller, mobile: string) {
  // Tested first, so that only numbers of ten digits become keys of the limits below.
  if (!MOBILE.test(mobile)) fail(400, 'onboarding_v4_page_login_mobile_number_valid_format')
  limit(`codes for ${mobile}`, 20, 15)
  limit(`codes over ${line.id}`, 30, 15)
}

export const signInOut = {
  login(this: Caller, { resume, user, password }: Credentials) {
    // Resuming keeps the old token and its expiry and creates no new login. The user is looked up
    // too, as a login may outlast its account.
    if (resume) {
      const login = findLogin(resume)
      if (!login || !world.users.get(login.userId))
        return this.fail(403, "You've been signed out. Please sign in again.")
      return signInLine(this, login.userId, resume, login.expires)
    }
    const found = findUser(user)
    // Called even if no user was found, and has to throw then: the lines below assert that found
    // exists.
    provePassword(this, found?._id, password?.digest)
    const { token, expires } = createLogin(found!._id)
    return signInLine(this, found!._id, token, expires)
  },

  logout(this: Caller) {
    // Read before the line forgets it, since endLogin needs it at the end.
    const { token } = this.line
    this.line.token = undefined
    this.setUserId(undefined)
    endLogin(token)
  },

  changePassword(this: Caller, old: Digest, next: Digest) {
    const { _id } = this.signedIn()
    limit(`password changes of ${_id}`, 10, 5)
    if (!isPassword(_id, old?.digest)) this.fail(403, 'wrong_password')
    // The client sends a digest here, not the password, so its form can be checked but not the
    // password's length.
    if (!isDigest(next?.digest)) this.fail(400, 'Password may not be empty')
    setPassword(_id, next.digest)
    endOtherLogins(_id, this.line.token)
    return { passwordChanged: true }
  },
}

export const accounts: Handlers<SignInMethods> = {
  doesUserExist(mobile, _countryCode, _lang, reset) {
    if (!MOBILE.test(mobile)) this.fail(400, 'onboarding_v4_page_login_mobile_number_valid_format')
    limit(`questions over ${this.line.id}`, 60, 15)
    const user = userByMobile(mobile)
    // True in two cases: a free number without reset, which gets a sign-up code, and a known
    // number with reset, which gets a reset code. Otherwise nothing is sent.
    if (!!user === !!reset) {
      limitCodes(this, mobile)
      sendCode(reset ? 'reset' : 'sign-up', mobile)
    }
    // The id goes out only for a reset, where resetPasswordWithTokenValidation asks for it; other
    // calls get true or false.
    return user && reset ? { _id: user._id } : !!user
  },

  sendOtpToValidateMobileNumber(mobile) {
    limitCodes(this, mobile)
    // A number that already has an account gets no code, and the caller isn't told.
    if (!userByMobile(mobile)) sendCode('sign-up', mobile)
  },

  validateMobileNumber(mobile, _countryCode, code) {
    if (!isCode('sign-up', mobile, code)) return false
    confirmed.set(mobile, this.line.visitor)
    return true
  },

  registerNewAccount({ username, password, countryCode, profile, email }) {
    // The number must have been confirmed by this same visitor; knowing that someone confirmed it
    // isn't enough.
    if (confirmed.get(username) !== this.line.visitor) this.fail(403, 'Please confirm your mobile number again')
    if (userByMobile(username)) this.fail(409, 'This mobile number has an account already')
    // Comes before the confirmation and the code are used up, so that a password that is too short
    // can be corrected without a new code.
    checkPassword(password)
    confirmed.delete(username)
    useUpCode('sign-up', username)

    // A deep copy of the row 'customer-new' with its own id, name, date and language, so that no
    // nested value is shared between customers. It is inserted before the user, who refers to its
    // id.
    const customer = world.customers.insert({
      ...structuredClone(world.customers.get('customer-new')!),
      _id: randomUUID(),
      name: username,
      createdOn: new Date(),
      lang: profile?.lang || 'en',
    })
    const user = world.users.insert({
      _id: randomUUID(),
      username,
      countryCode,
      emails: email ? [{ address: email }] : undefined,
      createdAt: new Date(),
      roles: [...rights.grower],
      user_role: 'CUSTOMER_ADMIN',
      customer: customer._id,
      scope: { plot: [] },
      plotEntitlement: {},
      profile: { name: profile?.name ?? '', lang: profile?.lang || 'en' },
    })
    setPassword(user._id, passwordDigest(password))
  },

  sendOTPForgetPasswordToUser(mobile) {
    limitCodes(this, mobile)
    if (userByMobile(mobile)) sendCode('reset', mobile)
  },

  isOtpValidForgotPassword: (mobile, code) => isCode('reset', mobile, code),

  resetPasswordWithTokenValidation(code, userId, password) {
    const user = world.users.get(userId)
    // The code is checked against the number of the given user, so a code sent to one number can't
    // reset the password of another account.
    if (!user || !isCode('reset', user.username, code)) return this.fail(403, 'onboarding_v4_page_otp_number_required')
    checkPassword(password)
    // Used up only now, after the password has passed, so a refused one doesn't cost the code.
    useUpCode('reset', user.username)
    setPassword(userId, passwordDigest(password))
    endOtherLogins(userId)
  },

  changeLanguageOfuser(code) {
    const { _id, profile } = this.signedIn()
    // Checks only the form, two word characters; whether texts exist for the code isn't tested.
    if (!/^\w\w$/.test(code)) this.fail(400, 'Unknown language')
    world.users.update(_id, { profile: { ...profile, lang: code } })
  },
}
