import type { AreaRoute } from '@/features/routes'

const common: Omit<AreaRoute, 'path' | 'page' | 'load'> = {
  name: 'satellite-imagery',
  title: 'satellite_imagery',
  back: '/dashboard',
  noBottomBar: true,
  props: true,
  rebuildOn: ['plotId'],
}

export default [
  {
    ...common,
    path: '/satellite-imagery/:plotId',
    page: 'SatelliteImageryPlotGeoTag',
    load: () => import('./editor/BoundaryPage.vue'),
    sample: { at: '/satellite-imagery/plot-bhagwa?edit=true' },
  },
  {
    ...common,
    path: '/satellite-imagery-overlay/:plotId',
    page: 'SatelliteImageryOverlay',
    load: () => import('./overlay/OverlayPage.vue'),
    sample: { at: '/satellite-imagery-overlay/plot-thompson' },
  },
] satisfies AreaRoute[]
