/*
 * Types the backend's methods for users, their roles, plots and access rights. The block at the
 * end merges them into `RemoteMethods`, next to those that other areas add.
 */
import type { User } from '@/backend/records'

/** What a user gets of a plot. */
export const grants = ['NOTIFICATION_FOR_PLOT', 'DAILY_MAIL', 'ACTION'] as const
/**
 * Derived from `grants`, so a grant added there is allowed here too, and `scopeOf` lists grants in
 * that order.
 */
export type Grant = (typeof grants)[number]

export interface RoleDefinition {
  role: string
  name: string
}

export interface ScopePlot {
  _id: string
  name: string
  isActive?: boolean
  farm?: { name?: string }
}

/**
 * `scopeOf` builds both parts from the same plots: each one in `scope.plot` has its key in
 * `plotEntitlement`, with an empty list if no grant is ticked.
 */
export interface Scope {
  scope: { plot: string[] }
  /** By the plot's id. */
  plotEntitlement: Record<string, Grant[]>
}

export interface NewUser extends Scope {
  email?: string
  password: string
  profile: { name: string }
  username: string
  countryCode: string
  customer: string
  userRole: string
}

export interface AccessRight {
  accessRight: string
  name: string
}

export interface UsersMethods {
  /** Pages of 10. */
  getAllUsersFilteredByPage(search: string, roles: string[], page: number): User[]
  getRoles(isSupport: boolean): RoleDefinition[]
  getAllPlotOfCustomer(): ScopePlot[]
  createNewUser(user: NewUser): void
  updateScopeOfTheUser(change: Scope & { _id: string }): void
  markUserOnboarded(userId: string): void
  getUserDetils(userId: string): Pick<User, '_id' | 'profile' | 'roles'> | undefined
  allAccessRight(): AccessRight[]
  updateAccessRight(userId: string, right: string, on: boolean): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends UsersMethods {}
}
