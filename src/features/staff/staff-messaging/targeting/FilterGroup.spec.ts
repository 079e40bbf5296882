// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { controls } from '@/ui/controls'
import TickList from '@/ui/choices/TickList.vue'
import FilterGroup from './FilterGroup.vue'
import { groupsOf } from './groups'
import { notificationTargeting as kind } from './kinds'

/**
 * Two options, so a group that is switched on shows two boxes: 0 is Paid, 1 is Demo.
 */
const options = [
  { label: 'Paid', value: 'PAID' },
  { label: 'Demo', value: 'DEMO' },
]
/**
 * Plays the parent: every update is set back as `modelValue`. Without that the component would
 * keep the values it was mounted with, and later steps would not build on earlier ones.
 */
const group = (chosen: string[], more = {}) => {
  const shown = mount(FilterGroup, {
    props: {
      row: groupsOf(kind)[0]!,
      kind,
      source: { options },
      modelValue: chosen,
      'onUpdate:modelValue': (values: string[]) => shown.setProps({ modelValue: values }),
      ...more,
    },
    global: { components: { ...controls, TickList } },
  })
  // Looked up anew on each call, because the boxes come and go with the switch.
  const boxes = () => shown.findAll<HTMLInputElement>('.tick-list input')
  return { shown, boxes, isOn: () => shown.find<HTMLInputElement>('[role=switch]').element.checked }
}

test('the last tick taken away switches off a group that began empty, not one that began with values', async () => {
  const empty = group([])
  await empty.shown.find('[role=switch]').setValue(true)
  await empty.boxes()[1]!.setValue(true)
  expect(empty.shown.props('modelValue')).toEqual(['DEMO'])
  await empty.boxes()[1]!.setValue(false)
  // Off again by itself, and the boxes are gone with it.
  expect([empty.isOn(), empty.boxes().length]).toEqual([false, 0])

  const held = group(['PAID'])
  await held.boxes()[0]!.setValue(false)
  // Still on with both boxes, so another value can be ticked.
  expect([held.isOn(), held.boxes().length]).toEqual([true, 2])
  await held.boxes()[0]!.setValue(true)
  // Switching off by hand clears the values, however the group began.
  await held.shown.find('[role=switch]').setValue(false)
  expect(held.shown.props('modelValue')).toEqual([])
})

test('a preview shows what is chosen, a value without a name too, and nothing of an empty group', () => {
  const { shown, boxes } = group(['PAID', 'LONG_PAID'], { previewMode: true })
  expect(shown.text()).toContain('LONG_PAID')
  // The two boxes are PAID and LONG_PAID; DEMO is not chosen and gets none.
  expect(boxes().map(({ element }) => element.checked && element.disabled)).toEqual([true, true])
  expect(group([], { previewMode: true }).shown.text()).toBe('')
})
