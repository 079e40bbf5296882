/*
 * Declares two plot pages that share name, title, back target and bottom bar setting through one
 * object; each entry adds its path, page and lazily imported component.
 */
import type { AreaRoute } from '@/features/routes'

const common: Omit<AreaRoute, 'path' | 'page' | 'load'> = {
  name: 'satellite-imagery',
  title: 'satellite_imagery',
  back: '/dashboard',
  noBottomBar: true,
}

export default [
  {
    ...common,
    path: '/satellite-imagery/:plotId',
    page: 'SatelliteImageryPlotGeoTag',
    load: () => import('./editor/BoundaryPage.vue'),
  },
  {
    ...common,
    path: '/satellite-imagery-overlay/:plotId',
    page: 'SatelliteImageryOverlay',
    load: () => import('./overlay/OverlayPage.vue'),
  },
] satisfies AreaRoute[]
