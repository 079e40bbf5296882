import { computed, inject, provide, type InjectionKey } from 'vue'
import { standardOf } from '@/format/stockUnits'
import type { Draft } from './draft'

const key: InjectionKey<Draft> = Symbol('the entry being written')

export const provideDraft = (draft: Draft) => provide(key, draft)

/** The entry that the form around the caller writes. */
export const useDraft = () => inject(key)!

/** Units go by the entry's standard, not by the customer's of today. */
export function useStandard() {
  const draft = useDraft()
  return computed(() => standardOf(draft.measurementStandard))
}
