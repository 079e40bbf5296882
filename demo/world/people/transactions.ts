import { randomUUID } from 'node:crypto'
import type { User } from '../../../src/backend/records'
import type { TransactionRecord } from '../../../src/features/growers/billing/backend'
import { ago, DAY, newestFirst } from '../clock'
import { Table } from '../table'
import { billingDetails } from './billing'
import { customers } from './customers'

type Change = TransactionRecord & { credits: number }
type TransactionRow = Change & { customer: string }

const staff = { _id: 'user-9000000031', name: 'Neha Joshi' }
const toPaise = (amount: number) => Math.round(amount * 100) / 100

/** Bills, top-ups and corrections since the customer came; they add up to the credits. */
function* past(customer: string, credits: number, monthly: number): Iterable<TransactionRow> {
  const count = !monthly ? 1 : customer === 'customer-patil' ? 25 : 7
  let left = credits
  for (let age = 0; age < count; age++) {
    const row = { _id: `transaction-${customer}-${age}`, customer, createdOn: ago((age * 15 + 2) * DAY) }
    const isFirst = age === count - 1
    const change: Omit<Change, '_id' | 'createdOn'> = isFirst
      ? { type: 'CUSTOMER_CREDIT_ADD_REMOVE', credits: left, updatedBy: staff, comment: 'Opening credits' }
      : age % 2 === 0
        ? { type: 'CUSTOMER_BILLING', credits: -monthly }
        : age % 8 === 7
          ? { type: 'CUSTOMER_CREDIT_BALANCE_UPDATE', credits: -70.2, updatedBy: staff }
          : {
              type: 'CUSTOMER_CREDIT_ADD_REMOVE',
              credits: 0.98 * monthly - 0.9,
              updatedBy: staff,
              ...(age % 3 === 0 && { comment: 'Paid by bank transfer', generateInvoice: true }),
            }
    yield { ...row, ...change, credits: toPaise(change.credits) }
    left = toPaise(left - change.credits)
  }
}

export const transactions = new Table<TransactionRow>('transactionHistory', function* () {
  for (const customer of customers.all()) {
    const { credits = 0 } = customer
    if (credits) yield* past(customer._id, credits, billingDetails(customer).billingDueInfo.billDue ?? 0)
  }
})

/** What was billed stays as it was when a customer gets another plan. */
export const keepPastBills = () => void transactions.all()

/** Changes a customer's credits; the history tells of it. */
export function changeCredits(
  customer: string,
  change: Pick<Change, 'type' | 'credits' | 'comment' | 'generateInvoice'>,
  by?: User,
): TransactionRow {
  const row = transactions.insert({
    ...change,
    _id: randomUUID(),
    customer,
    credits: toPaise(change.credits),
    createdOn: new Date(),
    ...(by && { updatedBy: { _id: by._id, name: by.profile?.name ?? '' } }),
  })
  customers.update(customer, (held) => (held.credits = toPaise((held.credits ?? 0) + row.credits)))
  return row
}

/** Newest first. Who changed the credits, and the invoice, are for those who may change them. */
export const creditHistory = (customer: string | undefined, seesStaff: boolean): Change[] =>
  newestFirst(
    transactions.find((row) => row.customer === customer),
    ({ createdOn }) => createdOn,
  ).map(({ customer: _, updatedBy, generateInvoice, ...row }) => ({
    ...row,
    ...(seesStaff && { ...(updatedBy && { updatedBy }), ...(generateInvoice && { generateInvoice }) }),
  }))
