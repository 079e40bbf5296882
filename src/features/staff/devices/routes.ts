/*
 * Declares the device pages with their paths, titles, rights and the place to go back to. A `load`
 * function imports its page on demand, so its code is fetched when the page is first needed.
 * `satisfies` checks the entries while keeping their literal types.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/device-management',
    name: 'device-management-v2',
    topLevel: true,
    page: 'DeviceList',
    load: () => import('./registry/DeviceListPage.vue'),
    needs: ['VIEW_DEVICE_DATA'],
  },
  {
    path: '/device-management/create',
    name: 'device-add',
    title: 'Add Device',
    back: '/device-management',
    noBottomBar: true,
    page: 'DeviceModify',
    load: () => import('./form/DeviceFormPage.vue'),
    needs: ['ADD_DEVICE_MGMT'],
  },
  {
    path: '/device-management/modify/:deviceId',
    name: 'device-modify',
    title: 'Edit Device',
    back: '/device-management',
    noBottomBar: true,
    page: 'DeviceModify',
    // The same page as for adding; the `deviceId` in the path is what tells a stored device from a
    // new one.
    load: () => import('./form/DeviceFormPage.vue'),
    needs: ['ADD_DEVICE_MGMT', 'UPDATE_DEVICE_MGMT'],
  },
  {
    path: '/device-management/details/:deviceId',
    name: 'device-details',
    title: 'Device Details',
    back: '/device-management',
    page: 'DeviceDetails',
    load: () => import('./details/DeviceDetailsPage.vue'),
    needs: ['VIEW_DEVICE_DATA'],
  },
  {
    path: '/manage-device',
    name: 'device-management',
    title: 'manage_device_page_heading',
    topLevel: true,
    page: 'deviceManagement',
    load: () => import('./older/ManageDevicePage.vue'),
  },
] satisfies AreaRoute[]
