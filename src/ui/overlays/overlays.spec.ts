// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { defineComponent, effectScope, nextTick, reactive } from 'vue'
import { ask, closeDialogs, confirm, lateSaves, longWaits, openQuestion, toast } from '@/notices'
import FormGroup from '../forms/FormGroup.vue'
import { useSaving } from '../useSaving'
import { takeBack } from './backStack'
import BottomSheet from './BottomSheet.vue'
import Modal from './Modal.vue'
import QuestionHost from './QuestionHost.vue'

/**
 * Starts at the focused element and bubbles up to the window, where the back stack listens for
 * Escape.
 */
const press = (key: string) =>
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }))
/** The dialog or sheet that has the focus. */
const focused = () => document.activeElement?.closest('[aria-label]')?.getAttribute('aria-label')
/**
 * A timer runs after Vue's pending updates and the focus that `useOverlay` moves in `nextTick`, so
 * both are done by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Mounts into the real document, since focus and `inert` depend on it. Each test has to unmount
 * its page, or its layers stay open for the next one.
 */
const show = (state: object, template: string) =>
  mount(
    defineComponent({
      components: { BottomSheet, FormGroup, Modal, QuestionHost },
      // The same reactive object is handed to the template, so a test can open and close layers
      // from outside.
      setup: () => ({ state }),
      template,
    }),
    {
      attachTo: document.body,
    },
  )

it('one layer after the other takes the focus, closes on back and leaves the page as it was', async () => {
  const state = reactive({ sheet: false, dialog: false })
  const page = show(
    state,
    `<button @click="state.sheet = true" />
        <BottomSheet :show="state.sheet" aria-label="sheet" @close-sheet="state.sheet = false">
          <template #body><input id="in-sheet" /></template>
        </BottomSheet>
        <Modal v-if="state.dialog" aria-label="dialog" @close="state.dialog = false">Words</Modal>
        <QuestionHost />`,
  )
  const opener = page.find('button').element
  const shell = opener.parentElement!
  const named = (name: string) => document.querySelector<HTMLElement>(`[aria-label="${name}"]`)!

  // A closed sheet keeps its content in the document, yet back finds nothing to close.
  expect([takeBack(), document.querySelector('#in-sheet') !== null]).toEqual([false, true])
  opener.focus()
  opener.click()
  await settled()
  expect([focused(), shell.inert, document.body.className]).toEqual(['sheet', true, 'modal-opened'])

  state.dialog = true
  await settled()
  // `lay` gives each layer at least one more than the layer below: with equal levels of their own,
  // a sheet at n puts the dialog at n + 1.
  const level = (name: string) => Number(named(name).parentElement!.style.zIndex)
  expect([focused(), level('dialog') > level('sheet')]).toEqual(['dialog', true])

  // Not awaited here: it resolves only with the answer, which Escape gives below.
  const answer = confirm({ title: 'Sure?' })
  await settled()
  press('Escape')
  expect([await answer, openQuestion.value]).toEqual([false, undefined])
  await settled()

  // Escape took the question alone. Its layer remembered what had the focus in the dialog and gave
  // it back.
  expect(focused()).toBe('dialog')
  expect(takeBack()).toBe(true)
  await settled()
  expect([focused(), document.body.className]).toEqual(['sheet', 'modal-opened'])
  press('Escape')
  await settled()
  // The page has to be reachable again before the focus returns, because an inert button can't
  // take it.
  expect([document.activeElement === opener, shell.inert, document.body.className]).toEqual([true, false, ''])
  expect(takeBack()).toBe(false)

  state.dialog = true
  await settled()
  // Unmounting with the dialog still open must clear the back stack and the class on the body,
  // too.
  page.unmount()
  expect([takeBack(), document.body.className]).toEqual([false, ''])
})

it('nobody leaves a busy dialog, but each has a cross once its answer is long in coming', async () => {
  const state = reactive({ busy: true, closed: 0 })
  const page = show(state, `<Modal held :busy="state.busy" aria-label="dialog" @close="state.closed++" />`)
  const cross = () => document.querySelector<HTMLElement>('[aria-label=dialog] .close')
  await settled()
  // Back is taken, but a held layer isn't closed by it.
  takeBack()
  expect([cross(), state.closed]).toEqual([null, 0])

  const wait = () => {}
  // One entry in this shared set is enough to bring the cross and to let back through.
  longWaits.add(wait)
  await settled()
  cross()!.click()
  takeBack()
  await settled()
  // One from the cross and one from back. The template only counts, so the dialog is still there
  // for the second.
  expect(state.closed).toBe(2)
  // The set outlives the page: a wait left in it would reach the tests that follow.
  longWaits.delete(wait)
  page.unmount()
})

it('entries are lost only after a yes, by whichever way back; a save takes them', async () => {
  const state = reactive({ dialog: true, left: 0 })
  const page = show(
    state,
    `<Modal v-if="state.dialog" @close="state.dialog = false">
          <FormGroup><input id="name" /></FormGroup>
        </Modal>
        <FormGroup><input id="farm" /></FormGroup>
        <QuestionHost />`,
  )
  await settled()
  // Only the event matters: it bubbles up to the `FormGroup`, and the field's value stays as it
  // was.
  const type = (id: string) => document.querySelector(`#${id}`)!.dispatchEvent(new Event('input', { bubbles: true }))
  const reply = async (outcome: 'yes' | 'no') => {
    openQuestion.value?.answer(outcome)
    await settled()
  }

  type('name')
  // The dialog has entries, so `closeTop` asks first and closes it only after a yes.
  press('Escape')
  await reply('no')
  expect(state.dialog).toBe(true)
  takeBack()
  await reply('yes')
  expect(state.dialog).toBe(false)

  const leave = () => void state.left++
  // Closing the dialog has dropped its entries. Nothing is open or unsaved, so back isn't taken,
  // and `leave` is not called either: going is up to the caller.
  expect(takeBack(leave)).toBe(false)
  type('farm')
  // No layer is open now, but the page's own entries are enough to take back. `leave` waits for
  // the yes.
  expect(takeBack(leave)).toBe(true)
  await reply('no')
  expect(state.left).toBe(0)
  takeBack(leave)
  await reply('yes')
  expect(state.left).toBe(1)

  page.findAll('form').at(-1)!.element.dispatchEvent(new Event('submit'))
  await settled()
  expect(takeBack(leave), 'sent is not saved').toBe(true)
  await reply('no')
  // A save that succeeds, here by a call that does nothing, is what clears the entries.
  await effectScope()
    .run(() => useSaving({ send: async () => {} }))!
    .save()
  expect(takeBack(leave)).toBe(false)
  page.unmount()
})

it('a question holds its call: open after a refusal, and its outcome comes with the answer', async () => {
  // Holds the two ends of each call, in the order of sending, so the test decides when and how a
  // call ends. The indices run on through all three questions.
  const answers: { answer: (value: unknown) => void; refuse: (reason: unknown) => void }[] = []
  const send = () => new Promise((answer, refuse) => answers.push({ answer, refuse }))
  const answer = (outcome: 'yes' | 'no') => openQuestion.value!.answer(outcome)

  const kept = ask({ title: 'Delete it?', send })
  answer('yes')
  // The second yes finds the question busy and sends nothing, so there is still one call.
  answer('yes')
  expect([answers.length, openQuestion.value!.busy.value]).toEqual([1, true])
  answers[0]!.refuse({ reason: 'Still in use' })
  await settled()
  expect([toast.value?.message, openQuestion.value!.busy.value]).toEqual(['Still in use', false])
  // After the refusal the question is free again and can be answered with no.
  answer('no')
  expect(await kept).toBe('no')

  const hidden = ask({ title: 'Delete it?', send })
  answer('yes')
  // Closing hides the question while its call goes on. The promise waits for that call and then
  // tells yes, not closed.
  openQuestion.value!.answer('closed')
  expect(openQuestion.value).toBeUndefined()
  answers[1]!.answer(true)
  expect(await hidden).toBe('yes')

  // Nothing follows it on another page, which may show what has changed.
  const left = ask({ title: 'Delete it?', send })
  answer('yes')
  // Unlike an answer of closed, this settles the promise as closed at once. The success that comes
  // later shows as a toast and counts as a late save.
  closeDialogs()
  // The counter is shared, so only the difference is compared.
  const before = lateSaves.value
  answers[2]!.answer(true)
  expect([await left, toast.value?.message, lateSaves.value - before]).toEqual([
    'closed',
    'What you sent has been saved',
    1,
  ])
})

it('a sheet of a dialog lies over it though both open at once, and the focus finds its way back', async () => {
  // The sheet is already set to open, so it appears together with the dialog that contains it.
  const state = reactive({ dialog: false, sheet: true })
  const page = show(
    state,
    `<button @click="state.dialog = true" />
        <Modal v-if="state.dialog" aria-label="dialog" @close="state.dialog = false">
          <input id="in-dialog" />
          <BottomSheet :show="state.sheet" aria-label="sheet" @close-sheet="state.sheet = false" />
        </Modal>
        <QuestionHost />`,
  )
  const opener = page.find('button').element
  opener.focus()
  opener.click()
  await settled()
  const level = (name: string) =>
    Number(document.querySelector<HTMLElement>(`[aria-label="${name}"]`)!.parentElement!.style.zIndex)
  // The order of mounting doesn't decide this: `lay` puts a layer under those whose owner is
  // within its own, and lets both join the back stack again in that order.
  expect([focused(), level('sheet') > level('dialog')]).toEqual(['sheet', true])
  expect(takeBack()).toBe(true)
  await settled()
  expect([state.sheet, state.dialog, focused()]).toEqual([false, true, 'dialog'])

  document.querySelector<HTMLElement>('#in-dialog')!.focus()
  const answer = confirm({ title: 'Sure?' })
  await settled()
  // The dialog goes from under the question, and with it the field that should get the focus back.
  // `takeAway` hands the question what the dialog remembered: the button that opened it.
  state.dialog = false
  await settled()
  openQuestion.value!.answer('yes')
  await answer
  await settled()
  expect(document.activeElement === opener).toBe(true)
  page.unmount()
})

it('a second tap is caught where the first one changed the screen, and only for a moment', async () => {
  // Has to come before the dialog, whose shield sets its timer on opening.
  vi.useFakeTimers()
  // Without an earlier tap there is no place to shield, and no shield would appear.
  window.dispatchEvent(new MouseEvent('pointerdown', { clientX: 200, clientY: 700 }))
  const dialog = mount(Modal)
  await nextTick()
  const caught = () => document.querySelector<HTMLElement>('.tap-shield')?.style
  // The shield reaches 60 px from the tap to each side: 200 - 60 = 140 and 700 - 60 = 640.
  expect([caught()?.left, caught()?.top]).toEqual(['140px', '640px'])
  vi.advanceTimersByTime(400)
  expect(caught()).toBeUndefined()
  dialog.unmount()
  // Closing changes the screen as well, so the same place is shielded anew.
  expect(caught()).toBeDefined()
  vi.useRealTimers()
})
