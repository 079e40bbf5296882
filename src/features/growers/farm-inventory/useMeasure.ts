import { ref } from 'vue'
import { useRoute } from 'vue-router'
import { call, needed } from '@/backend'
import type { MeasurementType } from '@/format'
import { INVENTORY_TYPES } from '@/format/stockUnits'

const TYPES: MeasurementType[] = ['WEIGHT', 'VOLUME']

/** Whether a page is about an item by weight or by volume. Where its address does not tell, the store does. */
export function useMeasure(itemId: string) {
  const { query } = useRoute()
  const type = ref(TYPES.find((one) => one === query.type))

  const typeInStore = async () =>
    (await call('getInventoryStock', [...INVENTORY_TYPES]))?.find(
      ({ combinedGroup }) => combinedGroup?.itemId === itemId,
    )?.combinedGroup.type
  const findType = async () => (type.value ??= await needed(typeInStore()))

  return { type, findType }
}
