/*
 * Lists the audit pages with the rights they ask for. Pages and the session module are imported
 * only when a route needs them.
 */
import type { AreaRoute } from '../routes'

/**
 * Gives undefined to let the user in, or the path to go to instead.
 */
const forReaders = async () => {
  const { hasAccess } = await import('@/session')
  return hasAccess('VIEW_AUDIT') ? undefined : '/dashboard'
}

export default [
  {
    path: '/account-activities',
    name: 'account-activities',
    title: 'audit_page_title',
    back: '/profile',
    page: 'AuditLogs',
    load: () => import('./log/AuditLogPage.vue'),
    enter: forReaders,
  },
  {
    path: '/account-activities/internal-audits',
    name: 'internal-audits',
    sample: { as: '9000000031' },
    title: 'Internal Audits',
    back: '/profile',
    page: 'InternalAuditLogs',
    load: () => import('./log/InternalAuditLogPage.vue'),
    async enter() {
      const { hasAccess } = await import('@/session')
      // Needs both rights. Without VIEW_AUDIT the answer is /dashboard; with it but without
      // VIEW_INTERNAL_AUDITS it is /account-activities.
      return (await forReaders()) ?? (hasAccess('VIEW_INTERNAL_AUDITS') ? undefined : '/account-activities')
    },
  },
  {
    path: '/audit',
    name: 'audit',
    title: 'audit_page_title',
    back: '/profile',
    sample: { as: '9000000031' },
    page: 'Audit',
    load: () => import('./older/OlderAuditPage.vue'),
    enter: forReaders,
  },
] satisfies AreaRoute[]
