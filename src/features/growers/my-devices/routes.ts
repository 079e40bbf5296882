/*
 * Registers the list of devices and the page of a single one, both behind the same permission and
 * each with its component imported on demand.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/my-devices',
    name: 'my-devices',
    topLevel: true,
    page: 'MyDevicesList',
    ofToday: true,
    load: () => import('./list/MyDevicesPage.vue'),
    needs: ['VIEW_MY_DEVICES'],
  },
  {
    path: '/my-device/:deviceId',
    name: 'my-devices',
    title: 'page_my_devices_title',
    back: '/my-devices',
    page: 'MyDeviceDetails',
    ofToday: true,
    load: () => import('./device/MyDevicePage.vue'),
    needs: ['VIEW_MY_DEVICES'],
  },
] satisfies AreaRoute[]
