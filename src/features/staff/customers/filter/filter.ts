/*
 * Holds what the customer list is narrowed by, puts it into words, and decides by the user's
 * rights which types are on offer. A visit starts from `firstFilter`, which is `noFilter` with
 * paying customers only.
 */
import { collection, type CustomerType } from '@/backend'
import { distributor, hasAccess, user } from '@/session'
import { t } from '@/texts'
import type { CropChoice } from '../backend'

export interface CustomerFilter {
  types: CustomerType[]
  /** An id; empty for all. */
  distributor: string
  states: string[]
  crops: CropChoice
}

/**
 * A function, so that each caller gets arrays of its own and a change to one filter doesn't reach
 * another.
 */
export const noFilter = (): CustomerFilter => ({
  types: [],
  distributor: '',
  states: [],
  crops: { selectedCrops: [], selectedVarieties: [] },
})

/** With it every visit begins. */
export const firstFilter = (): CustomerFilter => ({ ...noFilter(), types: ['PAID'] })

/**
 * The filter of a first visit counts as narrow too, because it holds a type.
 */
export const isNarrow = ({ types, distributor, states, crops }: CustomerFilter) =>
  !!distributor || [types, states, crops.selectedCrops, crops.selectedVarieties].some(({ length }) => length > 0)

/** What narrows the list, in a few words. */
export function filterWords({ types, distributor, states, crops }: CustomerFilter): string {
  const { selectedCrops, selectedVarieties } = crops
  // Parts that don't apply end up as an empty text or 0 and are dropped before the join: with no
  // crops and no varieties, `0 || 0` leaves 0.
  const words = [
    ...types.map((type) => t(typeLabels[type] ?? type)),
    distributor && (collection('distributor').findOne(distributor)?.name ?? t('page_customer_distributor')),
    ...states,
    (selectedCrops.length || selectedVarieties.length) &&
      t('customers_of_crops', { crops: selectedCrops.length, varieties: selectedVarieties.length }),
  ]
  return words.filter(Boolean).join(', ')
}

export const typeLabels: Partial<Record<CustomerType, string>> = {
  PAID: 'page_customer_paid',
  DEMO: 'page_customer_demo',
  TRIAL: 'page_customer_trail',
  DISTRIBUTOR: 'page_customer_distributor',
  SUPPORT: 'page_customer_support',
}

/** The types that the user may look for. */
export function offeredTypes(): CustomerType[] {
  const plain: CustomerType[] = ['PAID', 'DEMO', 'TRIAL']
  if (hasAccess('SUPER_ADMIN')) return [...plain, 'DISTRIBUTOR', 'SUPPORT']
  return user.value?.user_role === 'DISTRIBUTOR' ? [...plain, 'DISTRIBUTOR'] : plain
}

/** Staff work with all customers, distributors with their own. */
export const seesAll = () => hasAccess('SUPER_ADMIN') || distributor.value?.type === 'SUPPORT'
/**
 * Goes by the type of the distributor in session, whereas `offeredTypes` looks at the user's role.
 */
export const isDistributor = () => distributor.value?.type === 'DISTRIBUTOR'
