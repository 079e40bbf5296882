import { afterEach } from 'vitest'
import type { Right } from '../src/backend/records'
import { clockAhead } from '../src/format/now'
import { fail, type Caller } from './protocol/caller'
import { userByMobile } from './world'
import { tables } from './world/table'

/** Each test of a file meets the farms as they were at first. */
export function restoreWorld() {
  const restore = tables.map((table) => table.remember())
  afterEach(() => restore.forEach((bringBack) => bringBack()))
}

/** What the client works out is worked out on a phone at the farm, wherever the test runs. */
export function readOnTheFarm() {
  clockAhead.value = -(5.5 * 60 + new Date().getTimezoneOffset()) * 60_000
}

/** For tests of handlers: `this` of a call by a sample user. */
export function as(mobile: string): Caller {
  const user = userByMobile(mobile)!
  const may = (...rights: Right[]) => rights.some((right) => user.roles?.includes(right))
  const need = (...rights: Right[]) => (may(...rights) ? user : fail(403, 'not allowed'))
  const line = { id: 'test', visitor: 'test', address: '', origin: 'http://localhost' }
  return { line, userId: user._id, user, may, need, fail, signedIn: () => user } as Partial<Caller> as Caller
}
