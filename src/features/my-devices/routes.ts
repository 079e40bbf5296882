/*
 * Lists the device list and the page of one device, both behind the same check on entering.
 */
import type { AreaRoute } from '../routes'

/**
 * Undefined lets the visitor in; a path sends them there instead. The session is imported only
 * when a route is entered.
 */
async function enter() {
  const { hasAccess } = await import('@/session')
  return hasAccess('VIEW_MY_DEVICES') ? undefined : '/dashboard'
}

export default [
  {
    path: '/my-devices',
    name: 'my-devices',
    topLevel: true,
    page: 'MyDevicesList',
    load: () => import('./list/MyDevicesPage.vue'),
    enter,
  },
  {
    path: '/my-device/:deviceId',
    name: 'my-devices',
    sample: { at: '/my-device/861234050009062' },
    title: 'page_my_devices_title',
    back: '/my-devices',
    page: 'MyDeviceDetails',
    load: () => import('./device/MyDevicePage.vue'),
    enter,
    props: true,
    rebuildOn: ['deviceId'],
  },
] satisfies AreaRoute[]
