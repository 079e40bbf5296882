export interface AccountMethods {
  auditChangePassword(): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends AccountMethods {}
}
