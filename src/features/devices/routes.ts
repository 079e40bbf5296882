/*
 * Declares the route to the device list, with a check of rights on entering.
 */
import type { Right } from '@/backend'
import type { AreaRoute } from '../routes'

/**
 * The check yields undefined when every right is held, otherwise the dashboard's address; the
 * session is imported only when it runs.
 */
const needs =
  (...rights: Right[]) =>
  async () => {
    const { hasAccess } = await import('@/session')
    return rights.every(hasAccess) ? undefined : '/dashboard'
  }

/** Who looks after devices. */
const as = '9000000033'

export default [
  {
    path: '/device-management',
    name: 'device-management-v2',
    sample: { as },
    topLevel: true,
    page: 'DeviceList',
    load: () => import('./registry/DeviceListPage.vue'),
    enter: needs('VIEW_DEVICE_DATA'),
  },
] satisfies AreaRoute[]
