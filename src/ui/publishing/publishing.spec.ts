// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, test, vi } from 'vitest'
import { h } from 'vue'
import FormGroup from '../forms/FormGroup.vue'
import { getBase64FromUrl, ImgUploader, LANGUAGE_OPTIONS, LastDay, MultipleSelect } from '.'

/**
 * Vitest lifts vi.mock above the imports, so the mock its factory refers to has to be lifted with
 * it.
 */
const picked = vi.hoisted(() => vi.fn())
vi.mock('@/phone/photos', () => ({ pickPhoto: picked }))

// The select is attached to the real body and its helpers search the whole document, so leftovers
// would be found by a later test.
afterEach(() => {
  document.body.innerHTML = ''
  vi.unstubAllGlobals()
})

test('ticks outlast a search; what comes out has the order of the list, or is no value', async () => {
  const select = mount(MultipleSelect, {
    props: { id: 'languages', options: LANGUAGE_OPTIONS, modelValue: ['ta'], fullScreenSearchSelect: true },
    attachTo: document.body,
  })
  const search = async (text: string) => {
    // Setting value from code fires no event, so the input event is sent by hand.
    const box = document.querySelector<HTMLInputElement>('#select-search-input')!
    box.value = text
    box.dispatchEvent(new Event('input'))
    await flushPromises()
  }
  // Clicks the first checkbox in the document, so a search has to narrow the list beforehand.
  const tick = () => document.querySelector<HTMLInputElement>('[type=checkbox]')!.click()
  const confirm = () => document.querySelector<HTMLElement>('.tick-screen .page-foot button')!.click()

  await select.find('button').trigger('click')
  await flushPromises()
  await search('HIN')
  tick()
  await search('')
  confirm()
  // 'ta' was chosen first, yet 'hi' comes out before it, as in the options.
  expect(select.emitted('update:modelValue')).toEqual([[['hi', 'ta']]])

  await select.find('button').trigger('click')
  await flushPromises()
  await search('tam')
  tick()
  confirm()
  // The prop still holds ['ta'], because nothing feeds the first emitted value back. Unticking
  // that one leaves no choice, which is emitted as undefined rather than an empty array.
  expect(select.emitted('update:modelValue')![1]).toEqual([undefined])
})

test.each([false, true])(
  'a last day that is over holds up a form only where it can be changed: disabled %s',
  async (disabled) => {
    const modelValue = new Date(2020, 0, 1)
    let passes: boolean | undefined
    // The slot function notes the group's latest verdict each time it renders.
    const fields = ({ valid }: { valid: boolean }) => {
      passes = valid
      return h(LastDay, { id: 'last-day', modelValue, disabled })
    }
    const form = mount(FormGroup, { slots: { default: fields } })
    await flushPromises()
    expect([passes, form.text().includes('This day is over')]).toEqual([disabled, !disabled])
  },
)

test.each([
  [133_000, undefined],
  [134_000, 'Image size should be less than 100 KB'],
])('a picture whose data URL has about %i characters: %s', async (length, refusal) => {
  // Base64 turns 3 bytes into 4 characters: 133,000 characters come from 99,750 bytes and 134,000
  // from 100,500, so the two cases lie on either side of the limit.
  picked.mockResolvedValue(new File([new Uint8Array((length * 3) / 4)], 'a.png', { type: 'image/png' }))
  const uploader = mount(ImgUploader, { props: { id: 'picture' } })
  await uploader.find('button').trigger('click')
  await vi.waitFor(() => {
    expect(!!uploader.emitted('new-image-selected')).toBe(!refusal)
    if (refusal) expect(uploader.text()).toContain(refusal)
  })
})

test('a stored picture comes past the cache, and an error page is none', async () => {
  // A 404 resolves fetch instead of rejecting it, so the rejection expected below depends on the
  // check of the answer's ok.
  const fetch = vi.fn(async (address: string) =>
    address.includes('gone') ? new Response('Gone', { status: 404 }) : new Response('abc'),
  )
  vi.stubGlobal('fetch', fetch)
  expect(await getBase64FromUrl('/a.png?v=2')).toContain(btoa('abc'))
  // The address already has a query, so the time is joined with "&" and v=2 stays.
  expect(fetch.mock.calls[0]![0]).toMatch(/^\/a\.png\?v=2&time=\d+$/)
  await expect(getBase64FromUrl('/gone.png')).rejects.toThrow()
})
