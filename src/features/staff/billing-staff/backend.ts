import type { BillingDetails } from '@/backend/records'
import type { TransactionRecord } from '@/features/growers/billing'
import type { DateRange } from '@/ui/dates'
import type { CategoryId } from './credits/categories'

/** What a customer paid for. Much of it may be missing. */
export interface BillRecord {
  createdOn: Date
  customerDetails?: Partial<Record<'name' | 'billingName' | 'billingAddress' | 'billingState', string>>
  credits: number
  /** Of the payment gateway. */
  paymentId?: string
  orderId?: string
  comment?: string
  generateInvoice?: boolean
  billingPlan?: { name?: string }
}

export interface BillingStaffMethods {
  /** The first so many bills of the range. */
  getBillingDashboard(range: DateRange, limit: number): BillRecord[]
  /** The backend sends the report to the caller. */
  exportBillingDashboard(startDate: Date, endDate: Date, format: 'xlsx' | 'csv'): void
}

export interface CustomerCreditsMethods {
  getCustomerBillingDetails(customerId: string): BillingDetails
  /** Newest first. */
  getTransactionHistoryOfCustomer(customerId: string, limit: number, skip: number): TransactionRecord[]
  /** Takes away with credits below zero. `invoiced` is null where nobody has said. */
  addRemoveCredits(
    customerId: string,
    credits: number,
    comment: string,
    invoiced: boolean | null,
    category: CategoryId,
  ): TransactionRecord
}

declare module '@/backend/call' {
  interface RemoteMethods extends BillingStaffMethods, CustomerCreditsMethods {}
}
