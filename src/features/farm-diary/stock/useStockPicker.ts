import { computed, ref, watch } from 'vue'
import { call, needed, type UsedItem, type UsedNewItem, type UsedStock } from '@/backend'
import { useLoad } from '@/ui/useLoad'
import type { StockBlock } from '../entry/activityTypes'
import { useDraft, useStandard } from '../entry/useDraft'
import { pickerRows, totalCostOf, usedStock, type PickerRow } from './draws'
import { stockKinds } from './stockKinds'

/**
 * What an entry uses out of the store, and besides. Choices stay while the form is there; they count once they are
 * saved.
 */
export function useStockPicker(block: StockBlock) {
  const draft = useDraft()
  const standard = useStandard()
  const kind = stockKinds[block]

  const saved = computed<UsedItem[]>(() => {
    const details = draft.blocks[block]
    return (details && ('sprays' in details ? details.sprays : details.fertilizers)) ?? []
  })
  const isStored = saved.value.length > 0

  const items = useLoad(() => needed(call('getInventoryItems', kind.inventory)))
  const stock = useLoad(() => needed(call('getInventoryStock', [kind.inventory])))

  const rows = ref<PickerRow[]>([])
  const newItems = ref(saved.value.filter((item): item is UsedNewItem => !!item.isNew))

  function save() {
    const used = [...usedStock(rows.value), ...newItems.value]
    draft.blocks = { ...draft.blocks, [block]: { [kind.list]: used, totalCost: totalCostOf(used) } }
  }

  // Until the stock is there, and without it, an entry can still use what it has used before.
  watch(
    stock.data,
    (groups) => {
      const used = saved.value.filter((item): item is UsedStock => !item.isNew)
      rows.value = pickerRows(groups ?? [], used, standard.value)
      // A stored entry is reckoned anew, by what its lots hold and cost now.
      if (groups && isStored) save()
    },
    { immediate: true },
  )

  return { kind, standard, saved, rows, newItems, stock: stock.state, suggestions: items.data, save }
}

export type StockPickerState = ReturnType<typeof useStockPicker>
