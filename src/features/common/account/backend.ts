/**
 * Types two account calls and merges them into RemoteMethods below.
 */
export interface AccountMethods {
  auditChangePassword(): void
  addEmailToUser(address: string): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends AccountMethods {}
}
