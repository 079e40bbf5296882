/*
 * Gathers the staff's routes into one module, which the router imports only on demand.
 */
import type { AreaRoute } from '@/features/routes'

export const areas = import.meta.glob<AreaRoute[]>('../features/staff/*/routes.ts', { eager: true, import: 'default' })

/** Nobody else has several customers. */
export { keepSavesForCustomer } from '@/session/savesForCustomer'
