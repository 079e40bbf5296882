import { Table } from '../table'

/** How many replies of the help desk a user, by id, has not read. */
export const unreadReplies = new Table<{ _id: string; count: number }>('issueUnreadCount', () => [
  { _id: 'user-9000000001', count: 2 },
])
