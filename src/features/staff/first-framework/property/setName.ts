import { ageName } from '@/format'
import type { PropertyNames } from '../backend'

export const ageOf = (age: PropertyNames['age']) => (age ? ageName(age) : '')

/** A season or a zone may have been deleted since. */
const named = (names: (string | undefined)[], between = ' - ') => names.filter(Boolean).join(between)

/** "Grape - Sonaka - Forward pruning - All ages - West coast" */
export const setName = ({ crop, variety, season, age, zone }: PropertyNames) =>
  named([crop, variety, season, ageOf(age), zone])

/** The same, with the age beside its season. */
export const setHeading = ({ crop, variety, season, age, zone }: PropertyNames) =>
  named([crop, variety, named([season, ageOf(age)], ' '), zone])
