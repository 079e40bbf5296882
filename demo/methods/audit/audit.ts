/*
 * Serves the audit log of the caller's customer in pages, newest first, along with its length.
 * Both handlers draw on the same filtered list, so the count agrees with what the pages hold.
 */
import type { AuditMethods } from '../../../src/features/common/audit/backend'
import type { Caller } from '../../protocol/caller'
import { countOf } from '../../protocol/countOf'
import { audits, isInLogOf, newestFirst } from '../../world'
import type { Handlers } from '../handlers'

const MOST = 100

function logOf(caller: Caller, withInternal: boolean) {
  const { customer } = caller.need('VIEW_AUDIT')
  // Internal entries need a second right on top of the first.
  if (withInternal) caller.need('VIEW_INTERNAL_AUDITS')
  return audits.find((entry) => isInLogOf(customer, entry) && (withInternal || !entry.internal))
}

export const audit: Handlers<AuditMethods> = {
  getAuditForCustomer(page, size, withInternal) {
    // A size of 500 becomes 100, -5 becomes 1, and 0 or something that is no number becomes 10.
    const length = Math.min(MOST, Math.max(1, Math.trunc(Number(size)) || 10))
    const first = length * countOf(page)
    return newestFirst(logOf(this, withInternal), ({ createdOn }) => createdOn)
      .slice(first, first + length)
      .map(({ _id, createdOn, auditData }) => ({ _id, createdOn, auditData }))
  },
  getTotalCountOfAuditForCustomer(withInternal) {
    return logOf(this, withInternal).length
  },
}
