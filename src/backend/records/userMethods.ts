/**
 * Adds the deletion of a user by id to `RemoteMethods`.
 */
export interface UserMethods {
  deleteUser(userId: string): void
}

declare module '@/backend/call' {
  interface RemoteMethods extends UserMethods {}
}
