/*
 * Feeds two single-document summaries for the signed-in user, the news on alerts and the count of
 * unread replies. Signed out, both lists are empty, so neither summary is worked out without a
 * user.
 */
import type { AppPublications } from '../../src/app/backend'
import type { Feeds } from '../protocol/publication'
import { alertNews, alertNewsTables, tickets, unreadReplies } from '../world'

export const app: Feeds<AppPublications> = {
  unseenALertsExistence() {
    const documents = () => (this.user ? [alertNews(this.user)] : [])
    return [{ collection: 'unseenAlertsExists', tables: alertNewsTables(() => this.userId), documents }]
  },
  issueUnreadCounts() {
    const documents = () => (this.userId ? [unreadReplies(this.userId)] : [])
    return [{ collection: 'issueUnreadCount', tables: [tickets], documents }]
  },
}
