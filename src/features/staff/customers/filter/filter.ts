import type { CustomerType } from '@/backend'
import { distributor, hasAccess, user } from '@/session'
import type { CropChoice } from '../backend'

export interface CustomerFilter {
  types: CustomerType[]
  /** An id; empty for all. */
  distributor: string
  states: string[]
  crops: CropChoice
}

export const noFilter = (): CustomerFilter => ({
  types: [],
  distributor: '',
  states: [],
  crops: { selectedCrops: [], selectedVarieties: [] },
})

/** With it every visit begins. */
export const firstFilter = (): CustomerFilter => ({ ...noFilter(), types: ['PAID'] })

export const isNarrow = ({ types, distributor, states, crops }: CustomerFilter) =>
  !!distributor || [types, states, crops.selectedCrops, crops.selectedVarieties].some(({ length }) => length > 0)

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
export const isDistributor = () => distributor.value?.type === 'DISTRIBUTOR'
