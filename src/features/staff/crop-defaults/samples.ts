/*
 * Gives each route here the same `as` value, keyed by path.
 */
import type { Samples } from '@/features/routes'
import routes from './routes'

export default Object.fromEntries(routes.map(({ path }) => [path, { as: '9000000032' }])) satisfies Samples
