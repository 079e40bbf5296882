import type { AreaRoute } from '@/features/routes'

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
    needs: ['VIEW_DEVICE_DATA'],
  },
  {
    path: '/device-management/create',
    name: 'device-add',
    sample: { as },
    title: 'Add Device',
    back: '/device-management',
    noBottomBar: true,
    page: 'DeviceModify',
    load: () => import('./form/DeviceFormPage.vue'),
    needs: ['ADD_DEVICE_MGMT'],
    props: true,
    rebuildOn: ['deviceId'],
  },
  {
    path: '/device-management/modify/:deviceId',
    name: 'device-modify',
    sample: { at: '/device-management/modify/861234050009062', as },
    title: 'Edit Device',
    back: '/device-management',
    noBottomBar: true,
    page: 'DeviceModify',
    load: () => import('./form/DeviceFormPage.vue'),
    needs: ['ADD_DEVICE_MGMT', 'UPDATE_DEVICE_MGMT'],
    props: true,
    rebuildOn: ['deviceId'],
  },
  {
    path: '/device-management/details/:deviceId',
    name: 'device-details',
    sample: { at: '/device-management/details/861234050009062', as },
    title: 'Device Details',
    back: '/device-management',
    page: 'DeviceDetails',
    load: () => import('./details/DeviceDetailsPage.vue'),
    needs: ['VIEW_DEVICE_DATA'],
    props: true,
    rebuildOn: ['deviceId'],
  },
  {
    path: '/manage-device',
    name: 'device-management',
    sample: { as },
    topLevel: true,
    page: 'deviceManagement',
    load: () => import('./older/ManageDevicePage.vue'),
  },
] satisfies AreaRoute[]
