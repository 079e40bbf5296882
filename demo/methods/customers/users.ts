/*
 * Lets the people who manage a customer's accounts list, create, limit and delete its users, and
 * hand out rights. A handler runs with the caller as `this` and works on the customer that the
 * caller has in context, which `need` returns along with the right it checks. Requests to change
 * somebody pass through `changeableUser`, or through the platform right when deleting, and plots
 * through `allowedScope`, before anything is written to the shared `world.users`. What goes back
 * to the caller is cut down by `publicFields` or by hand.
 */
import { randomUUID } from 'node:crypto'
import type { Right, User, UserMethods } from '../../../src/backend/records'
import { grants, type Scope, type UsersMethods } from '../../../src/features/common/users/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { endOtherLogins } from '../../protocol/logins'
import { passwordDigest, setPassword } from '../../protocol/passwords'
import {
  changeableUser,
  cropConfigurations,
  deleteUser,
  farms,
  homeOf,
  noteChange,
  ownUser,
  plots,
  rights,
  rightsCatalogue,
  rolesOf,
  usersAround,
  world,
} from '../../world'
import type { Handlers } from '../handlers'
import { checkAccount, publicFields } from './accounts'

/**
 * Rows on a page, counted from page 0: page 2 is cut from row 20 up to, but not including, row 30.
 */
const PAGE = 10

const plotsOf = (customer: string | undefined) => plots.find((plot) => plot.customer === customer)

/** What was ticked, as far as it belongs to the customer in context. */
function allowedScope(
  caller: Caller,
  { scope, plotEntitlement }: Scope,
): Required<Pick<User, 'scope' | 'plotEntitlement'>> {
  // One plot of somebody else refuses the whole request, rather than being dropped in silence. A
  // request without a scope becomes an empty list, which passes and gives access to no plot.
  const own = new Set(plotsOf(caller.signedIn().customer).map(({ _id }) => _id))
  const plot = scope?.plot ?? []
  if (!plot.every((id) => own.has(id))) caller.fail(404, 'plot_not_accessible_error')
  // Entitlements are rebuilt from the ticked plots and the known grants, so nothing else in the
  // request is stored. Ticking plot A while sending entitlements for A and B keeps those of A
  // alone, and a grant that is not in `grants` disappears.
  return {
    scope: { plot },
    plotEntitlement: Object.fromEntries(
      plot.map((id) => [id, grants.filter((grant) => plotEntitlement?.[id]?.includes(grant))]),
    ),
  }
}

/**
 * Rights that a new user starts with. A role that has no entry here gets none, since
 * `createNewUser` falls back to an empty list. The farm manager's list is matched by parts of
 * names: MANAGE_USER drops out because it contains USER.
 */
const rightsOfRole: Partial<Record<string, readonly Right[]>> = {
  CUSTOMER_ADMIN: rights.grower,
  FARM_MANAGER: rights.grower.filter((right) => !/USER|ACCESSRIGHT|BILLING|CUSTOMER/.test(right)),
  FARM_VIEWER: rights.viewer,
  DISTRIBUTOR: rights.distributor,
}

/** Who copied properties of crops is named to the staff who see them, wherever both belong. */
function copierOf(caller: Caller, id: string) {
  const user = world.users.get(id)
  if (!user || !caller.may('VIEW_CROP_V2_INFO_MGMT')) return undefined
  // Callers who may see this user in full are sent on to the ordinary path of `getUserDetils`,
  // which also returns the roles. Without this line they would get the bare name.
  if (caller.may('VIEW_USER', 'MANAGE_USER') && homeOf(user)?._id === caller.signedIn().customer) return undefined
  const hasCopied = cropConfigurations.find(({ copyDetails }) => copyDetails?.copiedBy === id).length > 0
  return hasCopied ? { _id: id, profile: { name: user.profile?.name } } : undefined
}

export const users: Handlers<UsersMethods & UserMethods> = {
  getAllUsersFilteredByPage(search, roles, page) {
    const { customer } = this.need('VIEW_USER', 'MANAGE_USER')
    // An empty search becomes '', which every string includes, so it finds all users that have at
    // least a name, a username or an address.
    const typed = String(search ?? '')
      .trim()
      .toLowerCase()
    const first = countOf(page) * PAGE
    // Filtering comes before slicing, so pages count matches and not users. Only the rows of the
    // page are then reduced to their public fields.
    return usersAround(customer)
      .filter(({ username, emails, profile, user_role }) => {
        const said = [profile?.name, username, ...(emails ?? []).map(({ address }) => address)]
        return (
          (!roles?.length || roles.includes(user_role ?? '')) &&
          said.some((value) => value?.toLowerCase().includes(typed))
        )
      })
      .slice(first, first + PAGE)
      .map(publicFields)
  },

  getRoles() {
    return rolesOf(world.customers.get(this.need('VIEW_USER', 'MANAGE_USER').customer))
  },

  getAllPlotOfCustomer() {
    const { customer } = this.need('MANAGE_USER')
    return plotsOf(customer).map(({ _id, name, isActive, farmId }) => ({
      _id,
      name,
      isActive,
      farm: { name: farms.get(farmId)?.name },
    }))
  },

  createNewUser(given) {
    const creator = this.need('MANAGE_USER')
    const customer = world.customers.get(creator.customer)
    // The customer named in the request must be the one in context; it cannot be used to create
    // users elsewhere.
    if (!customer || given.customer !== customer._id) return this.fail(403, 'user_not_accessible_error')
    if (!rolesOf(customer).some(({ role }) => role === given.userRole)) this.fail(400, 'Unknown role')
    // The name sits inside the profile in the request, and is lifted to the top level for this
    // check.
    checkAccount(this, { ...given, name: given.profile?.name })
    const scope = allowedScope(this, given)
    // Nobody makes somebody who may do more than they do; staff set up whole customers.
    const isColleague = homeOf(creator)?._id === customer._id
    const isStaff = customer.type === 'SUPPORT' || customer.type === 'DISTRIBUTOR'
    // Everything above can still refuse, so the row is inserted only once the role, the account
    // and the plots have passed. For a colleague, the rights of the role are narrowed to those the
    // creator has; a creator whose home is another customer hands out the full list.
    const user = world.users.insert({
      _id: randomUUID(),
      username: given.username,
      countryCode: given.countryCode,
      emails: given.email ? [{ address: given.email, verified: false }] : undefined,
      createdAt: new Date(),
      roles: (rightsOfRole[given.userRole] ?? []).filter((right) => !isColleague || this.may(right)),
      user_role: given.userRole,
      customer: customer._id,
      ...(isStaff && { distributor: customer._id }),
      ...scope,
      profile: { name: given.profile.name.trim(), lang: customer.lang ?? 'en', ...(isStaff && { onBoarded: true }) },
    })
    // The digest is stored under the new user's id, which exists only after the insert.
    setPassword(user._id, passwordDigest(given.password))
  },

  updateScopeOfTheUser({ _id, ...given }) {
    const { customer } = this.need('MANAGE_USER')
    const user = changeableUser(this, _id)
    const { scope, plotEntitlement } = allowedScope(this, given)
    // What others have shared with the user is not the caller's to take.
    const shared = (user.scope?.plot ?? []).filter((id) => plots.get(id)?.customer !== customer)
    // Entitlements of shared plots stay with them. If a user has own plots A and B and shared plot
    // S, ticking only A leaves A and S, and the old entitlement of B goes.
    const kept = Object.entries(user.plotEntitlement ?? {}).filter(([id]) => shared.includes(id))
    world.users.update(_id, {
      scope: { plot: [...(scope.plot ?? []), ...shared] },
      plotEntitlement: { ...Object.fromEntries(kept), ...plotEntitlement },
    })
  },

  markUserOnboarded(userId) {
    this.need('UPDATE_ONBOARDING_INFO')
    const user = changeableUser(this, userId)
    // The old profile is spread in first, because `profile` is written as one value and the name
    // and language would otherwise be lost.
    world.users.update(user._id, { profile: { ...user.profile, onBoarded: true } })
  },

  deleteUser(userId) {
    if (userId === this.signedIn()._id) this.fail(403, 'user_not_accessible_error')
    // Two ways lead on: the platform right reaches users of any customer except a SUPER_ADMIN,
    // while everybody else needs MANAGE_USER and a user that `changeableUser` accepts.
    if (this.may('MANAGE_PLATFROM_USER')) {
      const user = world.users.get(userId) ?? this.fail(404, 'user_not_accessible_error')
      if (user.roles?.includes('SUPER_ADMIN')) this.fail(403, 'user_not_accessible_error')
    } else {
      this.need('MANAGE_USER')
      changeableUser(this, userId)
    }
    // Name, role and customer are read before the deletion, because the history entry below still
    // needs them.
    const { profile, user_role, customer } = world.users.get(userId) ?? this.fail(404, 'user_not_accessible_error')
    // This is the imported function and not the method around it, which could only be reached
    // through the object.
    deleteUser(userId)
    endOtherLogins(userId)
    const about = { _id: userId, name: profile?.name, customer }
    noteChange(this, 'USER_DELETE', about, { entity: { profile: { name: profile?.name }, user_role } })
  },

  getUserDetils(userId) {
    // Asked first, because staff who only see crop properties may lack the rights that `need`
    // demands below.
    const copier = copierOf(this, userId)
    if (copier) return copier
    this.need('VIEW_USER', 'MANAGE_USER')
    const { _id, profile, roles } = publicFields(ownUser(this, userId))
    return { _id, profile, roles }
  },

  allAccessRight() {
    this.need('MANAGE_ACCESSRIGHT')
    return rightsCatalogue
  },

  updateAccessRight(userId, right, on) {
    const caller = this.need('MANAGE_ACCESSRIGHT')
    const user = changeableUser(this, userId)
    // A caller can pass on or take away only a right from the catalogue that is also in their own
    // roles.
    if (!rightsCatalogue.some(({ accessRight }) => accessRight === right) || !caller.roles?.includes(right))
      this.fail(403, 'right_not_own_error')
    // The right is taken out first and then added again if it is on, so it cannot be held twice:
    // switching on A for [A, B] gives [B, A].
    const others = (user.roles ?? []).filter((held) => held !== right)
    world.users.update(user._id, { roles: on ? [...others, right] : others })
  },
}
