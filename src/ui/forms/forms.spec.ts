// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { describe, expect, it, vi } from 'vitest'
import { defineComponent, reactive } from 'vue'
import { dropUnsaved, hasUnsaved } from '@/notices'
import { language, setTable } from '@/texts'
import { addRule, FormGroup } from '.'
import InputWithValidation from './InputWithValidation.vue'
import SelectField from './SelectField.vue'
import SuggestionField from './SuggestionField.vue'
import { PlaceSelect } from '../places'

// A second language with a single text, enough to see whether a message that is already showing
// follows a change of language.
setTable('xx', { page_dashboard_required: 'Xx required' })

/**
 * Mounts the template inside the document, because focus and `document.getElementById` work only
 * for attached elements. The template reaches its data as `state`, which is reactive, so a test
 * can change a value just as a page would. `message` gives the text of the first `.field-error`,
 * or false while there is none.
 */
const form = (template: string, data: Record<string, unknown> = {}) => {
  const state = reactive({ submitted: 0, text: '', ...data })
  const page = mount(
    defineComponent({
      components: { FormGroup, InputWithValidation, PlaceSelect, SelectField, SuggestionField },
      setup: () => ({ state }),
      template,
    }),
    { attachTo: document.body },
  )
  return { state, page, message: () => page.find('.field-error').exists() && page.find('.field-error').text() }
}

/**
 * Without `rules` among the attributes the field counts as required; a test that wants it optional
 * passes `rules=""`. The slot's `valid` is written into the `<i>`, so that it can be read even
 * while no message shows.
 */
const oneField = (attributes = '') => `
  <FormGroup v-slot="{ valid }" @submit="state.submitted++">
    <InputWithValidation id="a" v-model="state.text" ${attributes} /><i>{{ valid }}</i><button />
  </FormGroup>`

describe('checked fields', () => {
  it('know at once whether they pass, and say so from the first edit', async () => {
    const { page, message, state } = form(oneField())
    await flushPromises()
    expect(page.find('i').text()).toBe('false')
    expect(message()).toBe(false)

    // A value that the page sets is no edit. It comes and goes here without a message, although
    // the field ends up empty and required.
    state.text = 'set by the page'
    await flushPromises()
    state.text = ''
    await flushPromises()
    expect(message()).toBe(false)

    // `setValue` fires an input event as typing does, and this counts as the first edit. From here
    // on an empty field is reported without a submit.
    await page.find('input').setValue('x')
    await flushPromises()
    expect(page.find('i').text()).toBe('true')
    await page.find('input').setValue('')
    await flushPromises()
    expect(message()).toBe('Please fill this in.')

    language.value = 'xx'
    await flushPromises()
    expect(message()).toBe('Xx required')
    // The language is shared by all tests of the file, so it has to go back, or later ones would
    // find the text of 'xx'.
    language.value = ''
  })

  it('hold back the form until every one passes', async () => {
    const { page, message, state } = form(oneField())
    await page.find('form').trigger('submit')
    await flushPromises()
    expect(state.submitted).toBe(0)
    expect(message()).toBe('Please fill this in.')
    // A refused submit also moves the focus to the field at fault.
    expect(document.activeElement).toBe(page.find('input').element)

    // The message follows the value, whoever changes it: the page can cure the fault without any
    // typing.
    state.text = 'given by the page'
    await flushPromises()
    expect(message()).toBe(false)
    await page.find('form').trigger('submit')
    await flushPromises()
    expect(state.submitted).toBe(1)
  })

  // With `rules=""` an empty field would pass. That the submit is refused shows that the typed
  // text isn't mistaken for nothing, as the empty `value` of a number input would suggest.
  it.each(['12-15', '1.2.3', '-'])('never take %s for a number or for an empty field', async (typed) => {
    const { page, message, state } = form(oneField('type="number" rules=""'))
    await page.find('input').setValue(typed)
    await page.find('form').trigger('submit')
    await flushPromises()
    expect([state.submitted, message()]).toEqual([0, 'Enter a number, such as 2.5.'])
    await page.find('input').setValue('12')
    await page.find('form').trigger('submit')
    await flushPromises()
    expect([state.submitted, message()]).toEqual([1, false])
  })

  it('show what only the backend can know, until the next edit', async () => {
    const { page, message, state } = form(oneField(), { text: 'taken' })
    const group = page.findComponent(FormGroup)
    await flushPromises()
    // Messages are given by the id of the field. The text 'taken' passes the rules, so what shows
    // can only come from here, and the next edit removes it.
    group.vm.setMessages({ a: 'Somebody has this name.' })
    await flushPromises()
    expect(message()).toBe('Somebody has this name.')
    await page.find('input').setValue('free')
    await flushPromises()
    expect([message(), state.text]).toEqual([false, 'free'])
  })

  it('say nothing once their form was emptied for the next entry, until it is checked again', async () => {
    const { page, message, state } = form(oneField('rules="required"'))
    await page.find('input').setValue('rain')
    await page.find('form').trigger('submit')
    await flushPromises()
    state.text = ''
    // The field has been edited and checked by now, and it is required and empty. `reset` lets it
    // start afresh, silent until the next submit.
    page.findComponent(FormGroup).vm.reset()
    await flushPromises()
    expect(message()).toBe(false)
    await page.find('form').trigger('submit')
    await flushPromises()
    expect(message()).toBe('Please fill this in.')
  })

  // Runs while the tests are being collected, so the rule is known by the time its row below
  // mounts a field.
  addRule('even', (value) => Number(value) % 2 === 0, 'must be even')
  // A message of `custom-messages` is found by the name of the rule that failed. `error` replaces
  // the wording only while a rule fails: 'abc' passes `min:3` and shows nothing. `number` takes a
  // sign, a bare leading point and an empty text, but no comma and no exponent; its parameter
  // limits the decimals, so 1.25 passes `number:2` and 1.255 doesn't. `kirvoUrl` wants a path on
  // the page's own host, and a host that merely appears in another address's path doesn't count.
  it.each<[string, string, string | false]>([
    ['rules="required|min:3"', 'ab', 'Please check this.'],
    [':rules="{ required: true, regex: /^\\d+$/ }" :custom-messages="{ regex: \'digits\' }"', 'a', 'digits'],
    ['rules="required|min:3" error="own words"', 'ab', 'own words'],
    ['rules="required|min:3" error="own words"', 'abc', false],
    ['rules="noSpace|required"', '  ', 'Please type more than blanks.'],
    ['rules="even"', '3', 'must be even'],
    ...['99.5', '0.85', '-2', '.5', ''].map((typed) => ['rules="number"', typed, false] as [string, string, false]),
    ...['1,5', '1e5', '--2', '.', '1.2.3'].map(
      (typed) => ['rules="number"', typed, 'Enter a number, such as 2.5.'] as [string, string, string],
    ),
    ['rules="number:2"', '1.25', false],
    ['rules="number:2"', '1.255', 'Enter a number, such as 2.5.'],
    ['rules="validateUrl"', 'https://example.org/a?b=c', false],
    ['rules="validateUrl"', 'example.org', 'Please enter a valid url'],
    ['rules="kirvoUrl"', `https://${location.host}/plots`, false],
    ['rules="kirvoUrl"', `https://${location.host}/`, 'Please enter a valid Kirvo App url'],
    ['rules="kirvoUrl"', `https://other.example/${location.host}/plots`, 'Please enter a valid Kirvo App url'],
  ])('%s with "%s" says %s', async (attributes, typed, said) => {
    const { page, message } = form(oneField(attributes))
    await page.find('input').setValue(typed)
    await flushPromises()
    expect(message()).toBe(said)
  })
})

it('a form submits once until its listener has an answer', async () => {
  const answers: (() => void)[] = []
  const send = vi.fn(() => new Promise<void>((resolve) => answers.push(resolve)))
  // The inline listener returns the promise of `send`, which stays open until the test calls the
  // matching entry of `answers`.
  const { page } = form('<FormGroup @submit="state.send()"><button /></FormGroup>', { send })
  const submit = async () => {
    await Promise.all([page.find('form').trigger('submit'), page.find('form').trigger('submit')])
    await flushPromises()
  }
  // Four submits in two rounds reach the listener once, since its first answer is still due. Only
  // after `answers[0]` does the next round get through, again as a single call.
  await submit()
  await submit()
  expect(send).toHaveBeenCalledOnce()
  answers[0]!()
  await flushPromises()
  await submit()
  expect(send).toHaveBeenCalledTimes(2)
})

it('a form keeps what was sent until its listener has an answer, unless it only filters', async () => {
  for (const [attributes, isKept] of [
    ['', true],
    ['is-filter', false],
  ]) {
    const answers: (() => void)[] = []
    const send = () => new Promise<void>((resolve) => answers.push(resolve))
    const { page } = form(
      `<FormGroup ${attributes} @submit="state.send()"><input /><input type="checkbox" /></FormGroup>`,
      {
        send,
      },
    )
    const [text, box] = page.findAll('input')
    // `dispatchEvent` returns false when a listener has prevented the event, so true means that
    // the form takes the entry. A checkbox has no `beforeinput`; its click is what has to be
    // stopped.
    const takes = () => [
      text!.element.dispatchEvent(new InputEvent('beforeinput', { bubbles: true, cancelable: true })),
      box!.element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true })),
    ]
    expect(takes()).toEqual([true, true])
    await page.find('form').trigger('submit')
    await flushPromises()
    // While the answer is due, an ordinary form refuses changes to what it has sent. A filter goes
    // on taking them.
    expect(takes()).toEqual([!isKept, !isKept])
    answers[0]!()
    await flushPromises()
    expect(takes()).toEqual([true, true])
  }
})

it('a form that has gone with its page keeps nobody, though its field tells of a last change', () => {
  // Notes of unsaved entries outlive a single form, so those of earlier tests have to go first.
  dropUnsaved()
  const { page } = form('<FormGroup><input /></FormGroup>')
  const { element } = page.find('input')
  // The element is held in a variable because the event is sent once more after the unmount, when
  // the page can no longer find it.
  const isNoted = () => {
    element.dispatchEvent(new Event('change', { bubbles: true }))
    return hasUnsaved()
  }
  expect(isNoted()).toBe(true)
  page.unmount()
  expect(isNoted()).toBe(false)
})

// The second column names what takes the focus: the native select, or the button that stands for
// it in a `PlaceSelect`. Either must point to its message through `aria-describedby`.
it.each([
  ['<SelectField id="a" v-model="state.text" label="" :options="[]" rules="required" />', 'select'],
  [
    `<PlaceSelect id="a" v-model="state.text" label="" placeholder="" rules="required"
      :options="[{ value: 'IN', label: 'India' }]" />`,
    '.choice-field button',
  ],
])('a form leads to a choice that is missing, and says why: %#', async (field, stop) => {
  const { page } = form(`<FormGroup>${field}<button /></FormGroup>`)
  await page.find('form').trigger('submit')
  await flushPromises()
  const choice = page.find(stop)
  expect(document.activeElement).toBe(choice.element)
  expect(document.getElementById(choice.attributes('aria-describedby')!)?.textContent).toBe('Please fill this in.')
})

it('suggestions hold the typed text anywhere, in the order of the list, and any text is taken', async () => {
  const cities = [...Array.from({ length: 20 }, (_, at) => ({ name: `Town (${at})` })), { name: 'Pune' }]
  const { page, state } = form(
    `<FormGroup><SuggestionField id="a" v-model="state.text" :suggestions="state.cities"
      @pick="state.picked = $event" /></FormGroup>`,
    { cities, picked: undefined },
  )
  const offered = () => page.findAll('[role=option]').map((row) => row.text())
  const input = page.find('input')
  // Case doesn't matter and the bracket is taken literally: Town (1) and Town (10) to Town (19)
  // match, 11 rows.
  await input.setValue('WN (1')
  expect(offered()).toEqual(cities.filter(({ name }) => name.includes('(1')).map(({ name }) => name))
  await input.setValue('t')
  // All 20 towns contain a 't', but the list stops at 15.
  expect(offered()).toHaveLength(15)
  // The first arrow key marks Town (0), the second Town (1), which Enter then picks. Picking
  // closes the list and hands over the whole entry, not just its name.
  await input.trigger('keydown', { key: 'ArrowDown' })
  await input.trigger('keydown', { key: 'ArrowDown' })
  await input.trigger('keydown', { key: 'Enter' })
  expect([state.text, offered()]).toEqual(['Town (1)', []])
  expect(state).toHaveProperty('picked.name', 'Town (1)')
  await input.setValue('Elsewhere')
  expect([state.text, offered()]).toEqual(['Elsewhere', []])
})

it('Enter sends a form from its last field only, and never from a search', async () => {
  const { page } = form(`<FormGroup><input /><input type="search" /><input type="hidden" /><input /></FormGroup>`)
  const fields = page.findAll('input')
  // True means that Enter was left to the browser, which would send the form; false means that the
  // form kept the key for itself.
  const sends = (at: number) => {
    const enter = new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, cancelable: true })
    return fields[at]!.element.dispatchEvent(enter)
  }
  // Index 2 is the hidden input, where nobody can type. Index 3 is the last field and the only one
  // whose Enter goes through.
  expect([0, 1, 3].map(sends)).toEqual([false, false, true])
  // Enter in an earlier field leads on to the next one instead of sending.
  sends(0)
  expect(document.activeElement).toBe(fields[1]!.element)
})
