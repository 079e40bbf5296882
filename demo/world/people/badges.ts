import { Table } from '../table'

/** Whether a user, by id, has alerts not looked at yet. */
export const unseenAlerts = new Table<{ _id: string; exists: boolean }>('unseenAlertsExists', () => [
  { _id: 'user-9000000001', exists: true },
])
/** How many replies of the help desk a user, by id, has not read. */
export const unreadReplies = new Table<{ _id: string; count: number }>('issueUnreadCount', () => [
  { _id: 'user-9000000001', count: 2 },
])
