// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { afterEach, expect, test } from 'vitest'
import { h, nextTick } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import DynamicOptionsMultipleSelect from './DynamicOptionsMultipleSelect.vue'
import { titleCase } from './options'
import SearchSelect from './SearchSelect.vue'
import Tab from './Tab.vue'
import Tabs from './Tabs.vue'

// The tests attach their controls to the body and do not unmount them. Left there, the rows and
// buttons of one test would be found by the selectors of the next.
afterEach(() => (document.body.innerHTML = ''))

/**
 * Looks through the whole document, so it also finds what stands outside the element of a wrapper.
 * The `!` only satisfies the type checker: a missing element is null, and the first use of it
 * throws.
 */
const find = <E extends HTMLElement>(selector: string) => document.querySelector<E>(selector)!
const rows = () => [...document.querySelectorAll('[role=option]')].map((row) => row.textContent?.trim())

async function tap(selector: string) {
  find(selector).click()
  await nextTick()
}
/**
 * A value set by script fires no event, so `input` is sent by hand.
 */
async function type(text: string) {
  const box = find<HTMLInputElement>('input[type=search]')
  box.value = text
  box.dispatchEvent(new Event('input'))
  await nextTick()
}

/**
 * Each value is the position of its label, so Banana is 1.
 */
const fruit = ['Apple', 'Banana', 'Cherry'].map((label, value) => ({ label, value }))

test('searching narrows the list, tells the tapped value, and starts anew at the next opening', async () => {
  const select = mount(SearchSelect, {
    props: { id: 'fruit', options: fruit, emptyMessage: 'No __searchStr__ here' },
    attachTo: document.body,
  })
  await tap('#fruit-kirvo-select button')
  // Spaces at the ends and capitals do not count: " AN " looks for "an", which of the three only
  // Banana contains.
  await type(' AN ')
  expect(rows()).toEqual(['Banana'])
  await tap('[role=option]')
  expect(select.emitted('update:modelValue')).toEqual([[1]])

  await tap('#fruit-kirvo-select button')
  expect(rows()).toHaveLength(3)
  await type(' XY ')
  // The message repeats the text as it was searched for, so " XY " comes back as "xy".
  expect(find('#fruit-select-options').textContent).toContain('No xy here')
})

test('an address opens the tab that it names, also by its second name, and the first where it names none', async () => {
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/:page*', component: Tabs }] })
  const open = async (address: string) => {
    await router.push(address)
    const tabs = mount(Tabs, {
      props: { followAddress: true },
      slots: { default: () => [h(Tab, { name: 'Now' }), h(Tab, { name: 'Ahead', anchor: 'hours', also: 'days' })] },
      global: { plugins: [router] },
    })
    await nextTick()
    return tabs.find('[aria-selected=true]').text()
  }
  // "Ahead" answers to #hours by its anchor and to #days by its second name. An address without a
  // fragment and one with an unknown fragment both fall back to "Now".
  expect([await open('/a#days'), await open('/a#hours'), await open('/a'), await open('/a#gone')]).toEqual([
    ...['Ahead', 'Ahead', 'Now', 'Now'],
  ])
})

test('a search tells 5 from "5", shows what it lacks, and takes its only match at Enter', async () => {
  const options = [{ label: 'NEW DELHI', value: '5' as string | number }]
  const select = mount(SearchSelect<string | number>, {
    props: { id: 'city', options, modelValue: 5, titleCaseOptions: true },
    attachTo: document.body,
  })
  // The number 5 does not match the option "5". The control then shows the bare value, and its
  // input stays empty as a sign that nothing on the list is chosen.
  expect([select.text(), find<HTMLInputElement>('#city').value]).toEqual(['5', ''])
  await tap('#city-kirvo-select button')
  await type('delhi')
  find('input[type=search]').dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  expect(select.emitted('update:modelValue')).toEqual([['5']])
  await select.setProps({ modelValue: '5' })
  // Now that the type agrees too, the label appears in title case and the input holds the value.
  expect([select.text(), find<HTMLInputElement>('#city').value]).toEqual([titleCase('new delhi'), '5'])
})

test('ticks count only after "Select", in the order of ticking', async () => {
  const options = ['en', 'hi', 'mr'].map((value) => ({ value, label: value }))
  const select = mount(DynamicOptionsMultipleSelect, {
    props: { options, modelValue: ['gone', 'hi'], bottomSheet: true, showFirst: true },
    attachTo: document.body,
  })
  const boxes = () => [...document.querySelectorAll<HTMLInputElement>('[type=checkbox]')]
  const open = () => tap('.choice-field button')
  const tick = async (at: number) => {
    boxes()[at]!.click()
    await nextTick()
  }
  await open()
  await tick(2)
  await tap('.bottom-sheet .mask')
  // Closing by the mask tells of a blur without arguments, and of no new value, though "mr" had
  // just been ticked.
  expect([select.emitted('blur'), select.emitted('update:modelValue')]).toEqual([[[]], undefined])

  await open()
  // The sheet opens again with what the page holds: the tick on "mr" was dropped with the closing,
  // and only "hi" is on.
  expect(boxes().map(({ checked }) => checked)).toEqual([false, true, false])
  await tick(2)
  await tick(0)
  find('.bottom-sheet .button').click()
  // "hi" was held from the start, then came "mr" and "en", so list order plays no part. "gone" is
  // not among the options and drops out.
  expect(select.emitted('update:modelValue')).toEqual([[['hi', 'mr', 'en']]])
})

test('options may come after the field', async () => {
  const languages = ['en', 'hi'].map((value) => ({ value, label: value }))
  const several = mount(DynamicOptionsMultipleSelect, {
    props: { options: [] as typeof languages, modelValue: ['hi', 'gone'], bottomSheet: true },
    attachTo: document.body,
  })
  await tap('.choice-field button')
  // With no options yet, there is nothing to confirm and so no button.
  expect(document.querySelector('.bottom-sheet .button')).toBeNull()
  await several.setProps({ options: languages })
  find('.bottom-sheet .button').click()
  // The held "hi" is matched once the options arrive, while "gone" still has no option and is left
  // out.
  expect(several.emitted('update:modelValue')).toEqual([[['hi']]])
})

// Each row gives the props, the fragment after going back, and the tab shown then. Without
// `followAddress` the address returns to #day while the tab stays. In the last row the taps leave
// no history entries of their own, so going back leads to the page before.
test.each([
  [{}, '#day', '#last-month'],
  [{ followAddress: true }, '#day', '#day'],
  [{ updateHistoryStackOnTabClick: true }, undefined, undefined],
])('tabs and the address: %o', async (props, addressAfterBack, shownAfterBack) => {
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/:page*', component: Tabs }] })
  await router.push('/before')
  await router.push('/trends?plot=1')
  const tabs = mount(Tabs, {
    props,
    slots: { default: () => ['week', 'day', 'last month'].map((name) => h(Tab, { name, selected: name === 'week' })) },
    global: { plugins: [router] },
    attachTo: document.body,
  })
  // A navigation of the router takes longer than one tick of Vue, hence a real timer.
  const settle = () => new Promise((resolve) => setTimeout(resolve, 20))
  const shown = () => tabs.find('[aria-selected=true]').attributes('href')
  await nextTick()
  for (const tab of [1, 2]) {
    await tabs.findAll('[role=tab]')[tab]!.trigger('click')
    await settle()
  }
  // A tap changes only the fragment; the query `plot=1` has to survive it.
  expect([router.currentRoute.value.fullPath, shown()]).toEqual(['/trends?plot=1#last-month', '#last-month'])
  router.back()
  await settle()
  expect(router.currentRoute.value.hash || undefined).toBe(addressAfterBack)
  if (!addressAfterBack) return expect(router.currentRoute.value.path).toBe('/before')
  expect(shown()).toBe(shownAfterBack)
})
