export interface CustomerSearchMethods {
  getCustomerSearchList(search: { queryName: string }): { _id: string; name: string }[]
}

declare module '@/backend/call' {
  interface RemoteMethods extends CustomerSearchMethods {}
}
