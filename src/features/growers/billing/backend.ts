/** A change of a customer's credits. */
export interface TransactionRecord {
  _id: string
  type: 'CUSTOMER_CREDIT_ADD_REMOVE' | 'CUSTOMER_CREDIT_BALANCE_UPDATE' | 'CUSTOMER_BILLING'
  /** Below zero for what was taken. A record may lack them. */
  credits?: number
  createdOn: Date
  comment?: string
  /** Who changed them: only for those who may, too. */
  updatedBy?: { _id?: string; name?: string }
  generateInvoice?: boolean
}

/** What customers ask about their own account. */
export interface CustomerBillingMethods {
  /** Newest first, ten on a page. */
  getTransactionHistoryOfCurrentCustomer(page: number): TransactionRecord[]
}

export interface BillingPublications {
  /** The latest, as many as asked for; without a customer those of the caller's own. */
  transactionHistoryOfCustomer(customerId: string | undefined, limit: number): { transactionHistory: TransactionRecord }
}

declare module '@/backend/call' {
  interface RemoteMethods extends CustomerBillingMethods {}
  interface Publications extends BillingPublications {}
}
