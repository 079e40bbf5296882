import { loadCode } from '@/limits'
import type { Country } from './countries'

export type { Country }

/** Every country with its flag and calling code; the list comes when it is first asked for. */
export const countryCodes = async (): Promise<Country[]> => (await loadCode(() => import('./countries'))).countries
