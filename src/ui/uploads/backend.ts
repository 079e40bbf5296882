/**
 * Types the customer search by name and merges it into the remote methods' interface.
 */
export interface FoundCustomer {
  _id: string
  name: string
}

export interface CustomerSearchMethods {
  getCustomerSearchList(search: { queryName: string }): FoundCustomer[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends CustomerSearchMethods {}
}
