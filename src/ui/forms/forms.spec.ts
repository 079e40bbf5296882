// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { describe, expect, it } from 'vitest'
import { defineComponent, reactive } from 'vue'
import { language, setTable } from '@/texts'
import { addRule, FormGroup, InputWithValidation } from '.'

setTable('xx', { page_dashboard_required: 'Xx required' })

const form = (template: string, data: Record<string, unknown> = {}) => {
  const state = reactive({ submitted: 0, text: '', ...data })
  const page = mount(
    defineComponent({ components: { FormGroup, InputWithValidation }, setup: () => ({ state }), template }),
    { attachTo: document.body },
  )
  return { state, page, message: () => page.find('.field-error').exists() && page.find('.field-error').text() }
}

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

    state.text = 'set by the page'
    await flushPromises()
    state.text = ''
    await flushPromises()
    expect(message()).toBe(false)

    await page.find('input').setValue('x')
    await flushPromises()
    expect(page.find('i').text()).toBe('true')
    await page.find('input').setValue('')
    await flushPromises()
    expect(message()).toBe('Please fill this in.')

    language.value = 'xx'
    await flushPromises()
    expect(message()).toBe('Xx required')
    language.value = ''
  })

  it('hold back the form until every one passes', async () => {
    const { page, message, state } = form(oneField())
    await page.find('form').trigger('submit')
    await flushPromises()
    expect(state.submitted).toBe(0)
    expect(message()).toBe('Please fill this in.')
    expect(document.activeElement).toBe(page.find('input').element)

    state.text = 'given by the page'
    await flushPromises()
    expect(message()).toBe(false)
    await page.find('form').trigger('submit')
    await flushPromises()
    expect(state.submitted).toBe(1)
  })

  it('show what only the backend can know, until the next edit', async () => {
    const { page, message, state } = form(oneField(), { text: 'taken' })
    const group = page.findComponent(FormGroup)
    await flushPromises()
    group.vm.setMessages({ a: 'Somebody has this name.' })
    await flushPromises()
    expect(message()).toBe('Somebody has this name.')
    await page.find('input').setValue('free')
    await flushPromises()
    expect([message(), state.text]).toEqual([false, 'free'])
  })

  addRule('even', (value) => Number(value) % 2 === 0, 'must be even')
  it.each([
    ['rules="required|min:3"', 'ab', 'Please check this.'],
    [':rules="{ required: true, regex: /^\\d+$/ }" :custom-messages="{ regex: \'digits\' }"', 'a', 'digits'],
    ['rules="required|min:3" error="own words"', 'ab', 'own words'],
    ['rules="required|min:3" error="own words"', 'abc', false],
    ['rules="noSpace|required"', '  ', 'Please type more than blanks.'],
    ['rules="even"', '3', 'must be even'],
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
