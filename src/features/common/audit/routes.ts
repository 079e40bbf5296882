/*
 * Declares the routes of the audit pages, with the rights each one lists under needs. Page
 * components are imported inside load, so their code is fetched when load is called and not with
 * this list.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/account-activities',
    name: 'account-activities',
    title: 'audit_page_title',
    back: '/profile',
    page: 'AuditLogs',
    load: () => import('./log/AuditLogPage.vue'),
    needs: ['VIEW_AUDIT'],
  },
  {
    path: '/account-activities/internal-audits',
    name: 'account-internal-activities',
    title: 'Internal Audits',
    back: '/profile',
    page: 'InternalAuditLogs',
    // Lists two needs; its otherwise path is a route that lists only the first.
    load: () => import('./log/InternalAuditLogPage.vue'),
    needs: ['VIEW_AUDIT', 'VIEW_INTERNAL_AUDITS'],
    otherwise: '/account-activities',
  },
  {
    path: '/audit',
    name: 'audit',
    title: 'audit_page_title',
    back: '/profile',
    page: 'Audit',
    load: () => import('./older/OlderAuditPage.vue'),
    needs: ['VIEW_AUDIT'],
  },
] satisfies AreaRoute[]
