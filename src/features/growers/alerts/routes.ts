/*
 * Lists the pages for notifications, alerts and actions with their paths; each component is
 * imported only when its load function runs.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/notifications',
    name: 'notifications',
    topLevel: true,
    page: 'Alerts',
    load: () => import('./feed/NotificationsPage.vue'),
  },
  {
    path: '/alert',
    name: 'alert',
    title: 'notifications_page_heading',
    page: 'Alert',
    load: () => import('./feed/OlderAlertsPage.vue'),
  },
  { path: '/action', name: 'action', topLevel: true, page: 'Actions', load: () => import('./actions/ActionsPage.vue') },
] satisfies AreaRoute[]
