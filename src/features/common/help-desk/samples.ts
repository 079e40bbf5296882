/*
 * Gives each listed help desk route a concrete address that opens it, with path parameters, query
 * and fragment filled in.
 */
import type { Samples } from '@/features/routes'

/**
 * useTicket and useIssue read the id after the "#"; without it they fall back to what was tapped,
 * and then to the ticket list. The satisfies check keeps the entries in the shape of Samples.
 */
export default {
  '/help-section/article': { at: '/help-section/article?category=IRRIGATION' },
  '/help-section/article/write': { at: '/help-section/article/write?article=irrigation-basics', as: '9000000032' },
  '/help-section/article/:article': { at: '/help-section/article/irrigation-basics' },
  '/raise-a-support-ticket/:issueId': { at: '/raise-a-support-ticket/ticket-spots' },
  '/support-desk/conversation/v2': { at: '/support-desk/conversation/v2#ticket-spots' },
  '/support-desk/issues': { at: '/support-desk/issues?categoryType=DEVICE' },
  '/support-desk/issue-details': { at: '/support-desk/issue-details?categoryType=DEVICE#issue-no-readings' },
  '/support-desk/create-ticket': { at: '/support-desk/create-ticket?categoryType=DEVICE#issue-no-readings' },
  '/support-desk/conversation': { at: '/support-desk/conversation#ticket-trial', as: '9000000003' },
  '/support-desk/conversation/reply': { at: '/support-desk/conversation/reply#ticket-trial', as: '9000000003' },
} satisfies Samples
