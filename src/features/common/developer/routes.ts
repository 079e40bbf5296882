/*
 * Declares the developer area's pages, loaded through dynamic imports when their `load` runs. The
 * authorization page differs from the other two: it is in the `public` group, hides the bottom bar
 * and has no `name`.
 */
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/developer-options',
    name: 'developer-options',
    topLevel: true,
    page: 'DeveloperOptions',
    load: () => import('./api-access/DeveloperOptionsPage.vue'),
  },
  {
    path: '/debug-data',
    name: 'debugData',
    topLevel: true,
    page: 'DeviceData',
    load: () => import('./device-data/DeviceDataPage.vue'),
  },
  {
    path: '/oauth/authorize',
    group: 'public',
    title: 'Access for an application',
    noBottomBar: true,
    page: 'Authorization',
    load: () => import('./authorization/AuthorizationPage.vue'),
  },
] satisfies AreaRoute[]
