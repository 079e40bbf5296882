/*
 * Lists the help desk's pages, each loaded on demand. Writing a new ticket and replying to one
 * share a single component.
 */
import type { AreaRoute } from '../routes'

export default [
  {
    path: '/raise-a-support-ticket',
    name: 'raise-a-support-ticket',
    page: 'CreateSupportTicket',
    load: () => import('./composer/ComposerPage.vue'),
    title: 'help_section_report_an_issue_label',
    back: '/help-section',
    props: true,
    rebuildOn: ['issueId'],
  },
  {
    path: '/raise-a-support-ticket/:issueId',
    name: 'reply-a-conversation',
    sample: { at: '/raise-a-support-ticket/ticket-spots' },
    page: 'CreateSupportTicket',
    // The same component as for a new ticket, told apart only by issueId, which the path hands
    // over as a prop. That is why both entries name it in rebuildOn.
    load: () => import('./composer/ComposerPage.vue'),
    title: 'help_section_report_an_issue_label',
    back: '/help-section',
    props: true,
    rebuildOn: ['issueId'],
  },
  {
    path: '/support-desk-tickets',
    name: 'support-desk-tickets',
    page: 'SupportDeskTickets',
    load: () => import('./tickets/TicketsPage.vue'),
    back: '/dashboard',
  },
  {
    path: '/support-desk/conversation/v2',
    name: 'support-desk-recent-conversation-v2',
    sample: { at: '/support-desk/conversation/v2#ticket-spots' },
    page: 'Conversation',
    // The path has no parameter; the sample puts the ticket in the hash instead.
    load: () => import('./conversation/ConversationPage.vue'),
    back: '/help-section',
    noBottomBar: true,
  },
] satisfies AreaRoute[]
