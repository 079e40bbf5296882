import { randomUUID } from 'node:crypto'
import type { Customer, User } from '../../../src/backend/records'
import type { TransactionRecord } from '../../../src/features/growers/billing/backend'
import { ago, DAY, newestFirst } from '../clock'
import { Table } from '../table'
import { billingDetails } from './billing'
import { customers } from './customers'

type Change = TransactionRecord & { credits: number }
export interface Transaction extends Change {
  customer: string
  /** Of the payment gateway. */
  paymentId?: string
  orderId?: string
}
type NewChange = Omit<Transaction, '_id' | 'customer' | 'createdOn'>

const staff = { _id: 'user-9000000031', name: 'Neha Joshi' }
const toPaise = (amount: number) => Math.round(amount * 100) / 100

/** How many growers of an association pay their own part each time. */
const payers: Record<string, number> = { 'customer-krishna': 50 }

let receipts = 8_400_213

function paid(credits: number, byTransfer: boolean): NewChange {
  const row = { type: 'CUSTOMER_CREDIT_ADD_REMOVE' as const, credits }
  if (byTransfer) return { ...row, updatedBy: staff, comment: 'Paid by bank transfer', generateInvoice: true }
  const code = (receipts -= 977).toString(36).toUpperCase()
  return { ...row, paymentId: `pay_N${code}`, orderId: `order_N${code}`, generateInvoice: true }
}

/** Bills, payments and corrections since the customer came; they add up to the credits. */
function past({ _id: customer, credits = 0 }: Customer, monthly: number): Transaction[] {
  const rows: Transaction[] = []
  let left = credits
  const add = (on: Date, change: NewChange) => {
    const row = { ...change, credits: toPaise(change.credits) }
    rows.push({ _id: `transaction-${customer}-${rows.length}`, customer, createdOn: on, ...row })
    left = toPaise(left - row.credits)
  }
  const before = customer === 'customer-patil' ? 24 : 6
  const at = (age: number) => ago((age * 15 + 2) * DAY)
  for (let age = 0; monthly && age < before; age++) {
    if (age % 2 === 0) add(at(age), { type: 'CUSTOMER_BILLING', credits: -monthly })
    else if (age % 8 === 7) add(at(age), { type: 'CUSTOMER_CREDIT_BALANCE_UPDATE', credits: -70.2, updatedBy: staff })
    else {
      const parts = payers[customer] ?? 1
      for (let part = 0; part < parts; part++)
        add(at(age + part / parts), paid((0.98 * monthly - 0.9) / parts, (age + part) % 4 === 3))
    }
  }
  const first = { type: 'CUSTOMER_CREDIT_ADD_REMOVE' as const, updatedBy: staff, comment: 'Opening credits' }
  add(at(before), { ...first, credits: left })
  return rows
}

export const transactions = new Table<Transaction>('transactionHistory', () =>
  customers
    .find(({ credits }) => !!credits)
    .flatMap((customer) => past(customer, billingDetails(customer).billingDueInfo.billDue ?? 0)),
)

/** What was billed stays as it was when a customer gets another plan. */
export const keepPastBills = () => void transactions.all()

/** Changes a customer's credits; the history tells of it. */
export function changeCredits(customer: string, change: NewChange, by?: User): Transaction {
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
  ).map(({ customer: _1, paymentId: _2, orderId: _3, updatedBy, generateInvoice, ...row }) => ({
    ...row,
    ...(seesStaff && { ...(updatedBy && { updatedBy }), ...(generateInvoice && { generateInvoice }) }),
  }))

/** What was added to the credits of all customers, newest first. */
export const payments = () =>
  newestFirst(
    transactions.find(({ type, credits }) => type === 'CUSTOMER_CREDIT_ADD_REMOVE' && credits > 0),
    ({ createdOn }) => createdOn,
  )
