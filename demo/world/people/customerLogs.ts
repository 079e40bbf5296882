/*
 * Keeps the log of changes to customers, seeded with an invented past for one of them. A caller
 * that updates a customer can pass the old record and the update to changedFields, and hand the
 * outcome to noteCustomerChange as part of an entry, which adds who did it and when.
 */
import { randomUUID } from 'node:crypto'
import type { Customer, User } from '../../../src/backend/records'
import { sameValue } from '../../../src/backend/wireValues'
import type { UpdateLog } from '../../../src/features/staff/customers/backend'
import { ago, DAY } from '../clock'
import { Table } from '../table'

interface CustomerLogRow extends UpdateLog {
  customer: string
  updatedOn: Date
}

const staff = { name: 'Neha Joshi', role: 'SUPPORT_L1' }

/** One customer has a long past: two whole pages and a bit. */
const past = () =>
  Array.from({ length: 43 }, (_, index): CustomerLogRow => {
    // Back and forth by an acre, up to the size of today.
    const [before, after] = index % 3 === 1 ? [26, 27] : [27, 26]
    // Index 0 is the newest row, 8 days old, and index 42 the oldest, 344 days old. Every third
    // row is about entitlements, in turn adding and removing SMS; read from old to new, the
    // changes end at 27 acres with SMS added.
    return {
      _id: `customer-log-${index}`,
      customer: 'customer-patil',
      updatedBy: staff,
      updatedOn: ago((index + 1) * 8 * DAY),
      ...(index % 3
        ? {
            methodName: 'updateCustomer',
            type: 'CUSTOMER_UPDATE',
            updatedData: {
              changedData: { oldData: { totalLandSize: before }, updatedData: { totalLandSize: after } },
            },
          }
        : {
            methodName: 'updateEntitlement',
            type: 'ENTITLEMENT_UPDATE',
            updatedData: {
              entitlements: index % 2 ? { added: [], deleted: ['ENABLE_SMS'] } : { added: ['ENABLE_SMS'], deleted: [] },
            },
          }),
    }
  })

export const customerLogs = new Table<CustomerLogRow>('customerLogs', past)

type Entry = Pick<UpdateLog, 'methodName' | 'type' | 'updatedData'>

export const noteCustomerChange = (by: User, customer: string, entry: Entry) =>
  customerLogs.insert({
    _id: randomUUID(),
    customer,
    updatedBy: { name: by.profile?.name, role: by.user_role },
    updatedOn: new Date(),
    ...entry,
  })

/** The fields that an update changes, before and after; nothing when there is none. */
export function changedFields(before: Customer, update: Partial<Customer>) {
  // Absent, null, 0, false and empty text count as equal, so replacing one by another is no
  // change. Entitlements are left out because they have an entry type of their own.
  const names = (Object.keys(update) as (keyof Customer)[]).filter(
    (name) => name !== 'entitlements' && !sameValue(before[name] || '', update[name] || ''),
  )
  const of = (record: Partial<Customer>) => Object.fromEntries(names.map((name) => [name, record[name]]))
  return names.length ? { oldData: of(before), updatedData: of(update) } : undefined
}
