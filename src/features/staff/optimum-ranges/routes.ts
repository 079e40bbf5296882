/*
 * Routes for optimum ranges: the list of properties for every crop, the ranges of one property,
 * and the mapping of statuses to colours. The ranges page is reached by two paths, one for the
 * defaults and one beneath the address of a single set, and both load the same component.
 */
import { SET_PATH } from '../cropSets'
import type { AreaRoute } from '@/features/routes'

export default [
  {
    path: '/information-management/optimum-range/default',
    name: 'optimum-range-listing',
    page: 'PropertyListing',
    group: 'info-management',
    title: 'manage_optimum_range_default_navbar_title',
    back: '/information-management',
    load: () => import('./ListingPage.vue'),
  },
  {
    path: '/information-management/optimum-range/default/:isDefault/:propertyIdentifier',
    name: 'optimum-range-default',
    page: 'OptimumRangeDefault',
    group: 'info-management',
    back: '/information-management/optimum-range/default',
    // Only the exact text `true` gets in: `default/true/lux` yields undefined, while
    // `default/false/lux` yields the path of the list.
    enter: ({ isDefault }) => (isDefault === 'true' ? undefined : '/information-management/optimum-range/default'),
    load: () => import('./ranges/OptimumRangePage.vue'),
  },
  {
    path: `${SET_PATH}/optimum-range/:propertyIdentifier`,
    name: 'optimum-range',
    page: 'OptimumRangePage',
    group: 'info-management',
    // The same component as for the defaults, so a change to it has to suit both paths, and
    // `isDefault` is no parameter of this one.
    load: () => import('./ranges/OptimumRangePage.vue'),
  },
  {
    path: '/information-management/manage-optimum-range-color-status',
    name: 'manage-optimum-range-color-status',
    page: 'ManageOptimumRanges',
    group: 'info-management',
    title: 'Status & colour mapping',
    back: '/information-management',
    load: () => import('./colours/ColoursPage.vue'),
  },
] satisfies AreaRoute[]
