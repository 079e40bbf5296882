// @vitest-environment happy-dom
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import { h, nextTick, reactive, ref, type Component } from 'vue'
import { hasUnsaved, lostSaves, toast } from '@/notices'
import FormGroup from '../forms/FormGroup.vue'
import Button from './Button.vue'
import CheckBox from './CheckBox.vue'
import DropDown from './DropDown.vue'
import Input from './Input.vue'
import Radio from './Radio.vue'
import SelectBox from './SelectBox.vue'
import TextField from './TextField.vue'
import ToggleButton from './ToggleButton.vue'

const yesNo = [
  { label: 'Yes', value: true },
  { label: 'No', value: false },
]

describe('choices', () => {
  // The last item is the position of the checked mark, or -1 for none. A `selected` of false beats
  // a model of true and checks "No", at 1. The strings "false" and "1" equal neither a boolean nor
  // a number, so they check nothing. Null counts as not given, and the model decides.
  it.each([
    [yesNo, { selected: false, modelValue: true }, 1],
    [yesNo, { selected: 'false' as never }, -1],
    [yesNo, { selected: null, modelValue: true }, 0],
    [[{ label: 'One', value: 1 }], { modelValue: '1' as never }, -1],
  ])('a radio group goes by identity, and `selected` before the model: %#', (options, props, at) => {
    const marks = mount(Radio, { props: { options, ...props } as never }).findAll('input')
    expect(marks.findIndex((mark) => mark.element.checked)).toBe(at)
  })

  it('a drop-down writes into the record it follows and reports text or a copy', async () => {
    const options = [
      { soil: 'Clay', id: 7 },
      { soil: 'Loam', id: 15, tested: new Date(0) },
    ]
    const selected = reactive({ id: 7 })
    const props = { name: 'soil', options, selected, optionLabel: 'soil', optionValue: 'id' }
    const list = mount(DropDown, { props: props as never })
    expect(list.find('select').element.selectedOptions[0]!.text.trim()).toBe('Clay')

    // The values of the list are positions, so "1" stands for Loam, and its id 15 is what gets
    // written into `selected`.
    await list.find('select').setValue('1')
    expect(selected.id).toBe(15)
    await list.setProps({ returnObject: true } as never)
    await list.find('select').trigger('change')
    // The first report is the id as text. With `returnObject` it is a copy of the whole option, in
    // which the date has become ISO text, so a listener cannot count on a Date there.
    expect(list.emitted('on-change-handler')).toEqual([
      ['15', 'soil'],
      [{ soil: 'Loam', id: 15, tested: new Date(0).toISOString() }, 'soil'],
    ])
  })

  it('a drop-down keeps its choice when the page draws anew, also with a record written into the template', async () => {
    const options = ['Clay', 'Loam'].map((label, value) => ({ label, value }))
    const tint = ref('brown')
    // Each drawing makes a new `selected` object that says 0 again. A control that took every new
    // object for a new choice would fall back to Clay when the tint changes.
    const page = mount(() =>
      h('div', [
        tint.value,
        h(DropDown as Component, { name: 'soil', options, selected: { value: 0 }, label: tint.value }),
      ]),
    )
    await page.find('select').setValue('1')
    tint.value = 'red'
    await nextTick()
    expect(page.find('select').element.value).toBe('1')
  })

  it('a check box inside a card leaves the card alone', async () => {
    const card = vi.fn()
    const on = ref(false)
    const box = () =>
      h(CheckBox as Component, { label: 'Frost', 'onUpdate:modelValue': (now?: boolean) => (on.value = !!now) })
    // A click on a label makes the browser click its box as well, and both would bubble up to the
    // card. Neither may arrive there.
    const page = mount(() => h('div', { onClick: card }, box()), { attachTo: document.body })
    await page.find('label').trigger('click')
    expect(on.value).toBe(true)
    expect(card).not.toHaveBeenCalled()
  })
})

describe('a change that the page does not take', () => {
  const options = ['mm', 'inches'].map((value) => ({ label: value, value }))
  const list = { default: () => options.map(({ value }) => h('option', { value }, value)) }
  // Boxes and radio marks show their state in `checked`, the other fields in `value`.
  const state = (page: VueWrapper) =>
    page.findAll('input, select').map(({ element }) => {
      const field = element as HTMLInputElement
      return ['checkbox', 'radio'].includes(field.type) ? field.checked : field.value
    })

  it.each<[string, unknown, object, Record<string, () => unknown>, (page: VueWrapper) => Promise<unknown>]>([
    ['switch', ToggleButton, { modelValue: true }, {}, (page) => page.find('input').setValue(false)],
    ['check box', CheckBox, { modelValue: true }, {}, (page) => page.find('input').setValue(false)],
    ['radio', Radio, { modelValue: 'mm', options }, {}, (page) => page.findAll('input')[1]!.setValue()],
    ['list', SelectBox, { id: 'rain', modelValue: 'mm' }, list, (page) => page.find('select').setValue('inches')],
    ['text', TextField, { modelValue: 'mm' }, {}, (page) => page.find('input').setValue('m')],
  ])('does not stay on the screen: %s', async (_, control, props, slots, change) => {
    const tell = vi.fn()
    // The page only records what it is told and goes on passing the same props, as a page does
    // that refuses a change.
    const page = mount(() => h(control as Component, { ...props, 'onUpdate:modelValue': tell }, slots))
    const held = state(page)
    await change(page)
    expect(tell).toHaveBeenCalledOnce()
    // The control puts the held value back only after a tick, so the comparison has to wait for
    // it.
    await flushPromises()
    expect(state(page)).toEqual(held)
  })

  // "1.0" is the same number as the held 1, so the text may stand. Put back to "1" at this point,
  // it would never let one type 1.05.
  it('but a number half typed does', async () => {
    const field = mount(TextField, { props: { modelValue: 1 } })
    await field.find('input').setValue('1.0')
    await flushPromises()
    expect(field.find('input').element.value).toBe('1.0')
  })
})

// The last item says whether the choice counts as unsaved. Given neither `save` nor `isFilter`, it
// does.
it.each([
  ['an entry of its form', {}, {}, true],
  ['no entry where it is saved at once', {}, { save: () => {} }, false],
  ['no entry where it only chooses what is shown', { isFilter: true }, {}, false],
])('a choice by round buttons is %s', async (_, form, props, isEntry) => {
  const options = [{ label: 'mm', value: 'mm' }]
  const page = mount(FormGroup, { props: form, slots: { default: () => h(Radio as Component, { options, ...props }) } })
  await page.find('input').setValue()
  expect(hasUnsaved()).toBe(isEntry)
  // `hasUnsaved` takes no page as argument, so a form left mounted could still count in the next
  // case.
  page.unmount()
})

it('a switch that saves sends once, and shows the old state until the page holds the new one', async () => {
  // Holds the resolvers of the running saves, so that the test decides when an answer comes.
  const answers: (() => void)[] = []
  const save = vi.fn(() => new Promise<void>((resolve) => answers.push(resolve)))
  const page = mount(ToggleButton, { props: { modelValue: false, save } })
  const input = page.find('input')
  await input.setValue(true)
  // The second change falls into the time of the first save and is dropped, not queued: `save`
  // sees a single call.
  await input.setValue(true)
  await flushPromises()
  expect(save.mock.calls).toEqual([[true]])
  expect([input.element.checked, input.attributes('aria-busy')]).toEqual([false, 'true'])
  // The page takes the new value before the save ends, so the switch has something new to show
  // when it is free again.
  await page.setProps({ modelValue: true })
  answers[0]!()
  await flushPromises()
  expect([input.element.checked, input.attributes('aria-busy')]).toEqual([true, undefined])
})

// The rows give whether the page is left before the refusal, the message expected in the toast,
// and the number of lost saves kept.
it.each([
  ['in a toast on its page', false, 'Not yours', 0],
  ['in a notice that stays to who has left it', true, undefined, 1],
])('a refused switch says so %s', async (_, isLeft, said, told) => {
  toast.value = undefined
  lostSaves.clear()
  let refuse = (_reason: unknown) => {}
  const save = () => new Promise((_, reject) => (refuse = reject))
  const page = mount(ToggleButton, { props: { modelValue: false, save } })
  await page.find('input').setValue(true)
  // The save is still running at this point, so the refusal reaches a control that is already
  // gone.
  if (isLeft) page.unmount()
  refuse({ reason: 'Not yours' })
  await flushPromises()
  // Without an expected message, `said && …` is undefined, which is also what the toast must then
  // be.
  expect([toast.value, lostSaves.size]).toEqual([said && expect.objectContaining({ message: said }), told])
})

it('a busy button takes no taps; a plain click listener reaches the others once', async () => {
  const tapped = vi.fn()
  const button = mount(Button, { props: { loading: true }, attrs: { onClick: tapped } })
  await button.trigger('click')
  expect(tapped).not.toHaveBeenCalled()
  await button.setProps({ loading: false })
  await button.trigger('click')
  // The button also emits `click-handler`. The plain listener must not be called a second time on
  // account of that.
  expect(tapped).toHaveBeenCalledOnce()
  expect(button.emitted('click-handler')).toHaveLength(1)
})

it('a field reports its text, never the event', async () => {
  const field = mount(Input, { props: { id: 'size', type: 'number', maxLength: 'auto' } })
  await field.find('#input-comp-size').setValue('12')
  // All three events carry the text "12", neither a number nor the native event, even though the
  // type is "number".
  expect(field.emitted()).toMatchObject({ 'update:modelValue': [['12']], 'change-handler': [['12']], input: [['12']] })
})

describe('a field that asks for a number', () => {
  // The bar marks the cursor and is not part of the text. In the first row the digits become
  // 1200.5, and the currency sign and both spaces go, which leaves the cursor after six
  // characters. A telephone field keeps "+" and spaces, `digits` keeps letters, and a plain field
  // changes nothing.
  it.each<[object, string, string]>([
    [{ type: 'number' }, '₹ १२००.५ |', '1200.5|'],
    [{ type: 'number' }, '௧௨| kg', '12|'],
    [{ inputmode: 'decimal' }, '૦.|૮', '0.|8'],
    [{ type: 'tel' }, '+೯೧ ౯|', '+91 9|'],
    [{ type: 'search', digits: true }, 'आशा ५|', 'आशा 5|'],
    [{}, '५|', '५|'],
  ])('%o reads %s as %s, the cursor where it was', async (props, typed, read) => {
    const text = ref('')
    const told = (now: string) => (text.value = now)
    const page = mount(() => h(TextField, { ...props, modelValue: text.value, 'onUpdate:modelValue': told }))
    const { element } = page.find('input')
    element.value = typed.replace('|', '')
    element.setSelectionRange(typed.indexOf('|'), typed.indexOf('|'))
    await page.find('input').trigger('input')
    expect(text.value).toBe(read.replace('|', ''))
    expect([element.value, element.selectionStart]).toEqual([text.value, read.indexOf('|')])
  })

  it('leaves alone what a keyboard composes, whatever the page makes of it, until that is done or replaced', async () => {
    const text = ref('')
    // The page strips leading zeros, so what it holds differs from what stands in the field.
    const told = (now: string) => (text.value = now.replace(/^0+/, ''))
    const page = mount(() => h(TextField, { type: 'tel', modelValue: text.value, 'onUpdate:modelValue': told }))
    const field = page.find('input')
    const compose = async (composed: string) => {
      field.element.value = composed
      await field.trigger('input', { isComposing: true })
      await flushPromises()
      return [field.element.value, text.value]
    }
    // The page makes nothing of the zero, yet the half-composed letter stays in the field.
    expect(await compose('०')).toEqual(['०', ''])
    expect(await compose('०९')).toEqual(['०९', '9'])
    await field.trigger('compositionend')
    await flushPromises()
    // With the word done, the page has the last word: "09" gives way to the "9" that it holds.
    expect(field.element.value).toBe('9')

    await compose('९८')
    // This value does not come from the half word but from the page itself, so it replaces the
    // word even before the composing ends.
    text.value = '7'
    await flushPromises()
    expect(field.element.value).toBe('7')
  })

  // A comma is the fraction sign after a lone zero or before at most two last digits: "0,125" and
  // "12,50". Otherwise it parts thousands, so "1,5000" is 15000. In de-DE the comma is the decimal
  // sign itself, and "2,125" stays a fraction.
  it.each([
    ['en-IN', '१,२०,०००.५', '120000.5'],
    ['en-IN', '1,200', '1200'],
    ['en-IN', '1,5000', '15000'],
    ['en-IN', '1,50,000', '150000'],
    ['en-IN', '2,5', '2.5'],
    ['en-IN', '12,50', '12.50'],
    ['en-IN', '0,125', '0.125'],
    ['en-IN', '.5', '0.5'],
    ['en-IN', '5.', '5'],
    ['de-DE', '2,125', '2.125'],
  ])('reads what is meant, in %s %s', async (region, typed, meant) => {
    // The decimal sign is found by writing 1.1 with `toLocaleString`, so replacing that method
    // sets the region. It has to be a `function`, because an arrow function would not get the
    // number as `this`.
    const toLocale = vi.spyOn(Number.prototype, 'toLocaleString').mockImplementation(function (this: number) {
      return new Intl.NumberFormat(region).format(this)
    })
    const text = ref('')
    const page = mount(() =>
      h(TextField, {
        type: 'number',
        modelValue: text.value,
        'onUpdate:modelValue': (now: string) => (text.value = now),
      }),
    )
    const field = page.find('input')
    // Letter by letter, because the field may rewrite its text after each one, and the next letter
    // is added to the result.
    for (const letter of typed) await field.setValue(field.element.value + letter)
    expect(text.value).toBe(meant)
    await field.trigger('blur')
    // Once left, the field shows what the page holds and no longer what was typed: "5." becomes
    // "5".
    expect(field.element.value).toBe(meant)
    toLocale.mockRestore()
  })
})
