import { ageName } from '@/format'
import type { PropertyNames } from '../backend'

export const ageOf = (age: PropertyNames['age']) => (age ? ageName(age) : '')

/** "Grape - Sonaka - Forward pruning - All ages - West coast" */
export const setName = ({ crop, variety, season, age, zone }: PropertyNames) =>
  [crop, variety, season, ageOf(age), zone].join(' - ')
