import { computed, ref, watch } from 'vue'
import { call, needed, type UsedItem, type UsedNewItem, type UsedStock } from '@/backend'
import { useLoad } from '@/ui/useLoad'
import type { StockBlock } from '../entry/activityTypes'
import { useDraft, useStandard } from '../entry/useDraft'
import { drawnAnew, pickerRows, totalCostOf, usedStock, withChoices, type PickerRow } from './draws'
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
  /** What the stored entry took: that much is back in the lots while it is corrected. */
  const taken = saved.value.filter((item): item is UsedStock => !item.isNew)

  const items = useLoad(() => needed(call('getInventoryItems', kind.inventory)))
  const stock = useLoad(() => needed(call('getInventoryStock', [kind.inventory])))

  const rows = ref<PickerRow[]>([])
  const newItems = ref(saved.value.filter((item): item is UsedNewItem => !!item.isNew))

  function keep(used: UsedItem[]) {
    draft.blocks = { ...draft.blocks, [block]: { [kind.list]: used, totalCost: totalCostOf(used) } }
  }
  const save = () => keep([...usedStock(rows.value), ...newItems.value])

  // Until the stock is there, and without it, an entry can still use what it has used before.
  watch(
    stock.data,
    (groups) => {
      const offered = pickerRows(groups ?? [], taken, standard.value)
      rows.value = withChoices(offered, rows.value)
      // What is only chosen so far stays out of the entry.
      if (groups && saved.value.length) keep(drawnAnew(saved.value, offered))
    },
    { immediate: true },
  )

  return { kind, standard, saved, rows, newItems, stock: stock.state, suggestions: items.data, save }
}

export type StockPickerState = ReturnType<typeof useStockPicker>
