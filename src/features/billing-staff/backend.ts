import type { DateRange } from '@/ui/dates'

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

declare module '@/backend/call' {
  interface RemoteMethods extends BillingStaffMethods {}
}
