// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { defineComponent, h, reactive } from 'vue'
import type { StockGroupRecord, UsedItem } from '@/backend'
import { answer, later } from '@/testing'
import { newDraft, type Draft } from '../entry/draft'
import { provideDraft } from '../entry/useDraft'
import { useStockPicker, type StockPickerState } from './useStockPicker'

const kilos = (amount: number) => ({ GRAM: 1000 * amount, KILO_GRAM: amount })
/**
 * The old price, 100 a kilogram; the stock below asks 120, so a cost tells which of the two was
 * used.
 */
const price = { GRAM: 0.1, KILO_GRAM: 100 }
/**
 * Its draw carries price and quantityMap, from which the lot can be rebuilt before any stock is
 * there.
 */
const urea: UsedItem = {
  name: 'Urea',
  measurement: 'WEIGHT',
  itemId: 'urea',
  quantity: 2,
  unit: 'KILO_GRAM',
  cost: 200,
  stocksInvolved: [{ stockId: 'u1', quantity: 2, unit: 'KILO_GRAM', cost: 200, price, quantityMap: kilos(2) }],
}
/**
 * The mark isNew keeps such an item out of the rows and out of any new reckoning of costs.
 */
const bought = (name: string): UsedItem => ({
  name,
  cost: 50,
  quantity: 1,
  unit: 'KILO_GRAM',
  isNew: true,
  measurement: { standard: 'SI', type: 'WEIGHT' },
})
const inStock = (itemId: string, _id: string, amount: number) => ({
  combinedGroup: { itemId, type: 'WEIGHT' },
  item: { _id: itemId, name: itemId },
  stocks: [{ _id, quantity: kilos(amount), price: { GRAM: 0.12, KILO_GRAM: 120 }, baseUnit: 'GRAM' }],
})

/** The picker of an entry that used urea, and ash that never was in the store. The stock is still on its way. */
function correct() {
  // Held back until arrive is called, so that a test can act before the stock is there.
  const stock = later<StockGroupRecord[]>()
  answer({ getInventoryItems: [], getInventoryStock: () => stock.promise })
  const fertilizerDetails = { fertilizers: [urea, bought('Ash')], totalCost: 250 }
  const draft: Draft = reactive(newDraft({ type: 'FERTIGATION', plotId: 'plot', blocks: { fertilizerDetails } }))
  let picker!: StockPickerState
  const Block = defineComponent(() => ((picker = useStockPicker('fertilizerDetails')), () => null))
  // The draft is provided one component further out, since inject looks at what the ancestors
  // provide, not the component itself.
  mount(defineComponent(() => (provideDraft(draft), () => h(Block))))
  const arrive = async () => {
    stock.give([inStock('potash', 'p1', 5), inStock('urea', 'u1', 3)] as StockGroupRecord[])
    await flushPromises()
  }
  // Reads the draft, not the picker's rows, and so shows only what was really kept.
  const used = () =>
    draft.blocks.fertilizerDetails!.fertilizers.map(({ name, quantity, cost }) => [name, quantity, cost])
  return { picker, arrive, used }
}

it('keeps what one types while the stock is on its way, and out of the entry until it is saved', async () => {
  const { picker, arrive, used } = correct()
  picker.rows.value[0]!.quantity = '4'
  picker.newItems.value = [...picker.newItems.value, bought('Lime')] as typeof picker.newItems.value
  await arrive()
  expect(picker.rows.value.map(({ itemId, isPicked, quantity }) => [itemId, isPicked, quantity])).toEqual([
    ['urea', true, '4'],
    ['potash', false, ''],
  ])
  // The entry is as it was, at today's price.
  expect(used()).toEqual([['urea', 2, 240], ['Ash', 1, 50]]) // prettier-ignore
  picker.save()
  // The refilled lot holds 2 + 3 = 5 kg, so all 4 come from it at 120, which makes 480.
  expect(used()).toEqual([['urea', 4, 480], ['Ash', 1, 50], ['Lime', 1, 50]]) // prettier-ignore
})

it('reckons anew what was saved before the stock came', async () => {
  const { picker, arrive, used } = correct()
  picker.rows.value[0]!.quantity = '1'
  picker.newItems.value = []
  picker.save()
  await arrive()
  // Saving first reckoned 1 kg at the old 100; the arriving stock makes it 120.
  expect(used()).toEqual([['urea', 1, 120]])
  // What goes back into the lot is the 2 kg the entry took at first, not the 1 saved since: 3 + 2
  // = 5.
  expect(picker.rows.value[0]!.lots[0]!.quantity.KILO_GRAM).toBe(5)
})

it('never takes less from the store than the entry says, when others have used it meanwhile', async () => {
  const { picker, arrive, used } = correct()
  await arrive()
  picker.rows.value[0]!.quantity = '5'
  picker.save()
  // Only 1 kg is left in the store by now, which with the 2 taken at first makes 3.
  answer({ getInventoryStock: [inStock('urea', 'u1', 1)] as StockGroupRecord[] })
  await picker.stock.reload()
  await flushPromises()
  expect(picker.rows.value[0]!.lots[0]!.quantity.KILO_GRAM).toBe(3)
  // Since 5 is more than the 3 available, the saved item stays as it was, at 5 * 120 = 600,
  // instead of shrinking to what the lot holds.
  expect(used()[0]).toEqual(['urea', 5, 600])
})
