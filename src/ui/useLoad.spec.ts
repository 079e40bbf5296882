// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { defineComponent, effectScope, nextTick, ref } from 'vue'
import { unanswered } from '@/errors'
import { holdScreen, lateSaves, openQuestion, toast, useEntries } from '@/notices'
import { FormGroup } from './forms'
import LoadState from './frames/LoadState.vue'
import { useLoad } from './useLoad'
import { useSaving } from './useSaving'

/** Requests that the test answers by hand, in any order. */
function requests() {
  // Requests stand in the order in which they were asked, so `open[1]` is the second one, whatever
  // has been answered since.
  const open: { answer: (value: string) => void; refuse: (reason: unknown) => void; anew: boolean }[] = []
  const load = (anew: boolean) =>
    new Promise<string>((answer, refuse) => {
      open.push({ answer, refuse, anew })
    })
  return { open, load }
}

describe('useLoad', () => {
  // The clock is moved by hand, so no test waits for the limits in real time.
  beforeEach(() => vi.useFakeTimers())
  afterEach(() => vi.useRealTimers())

  it('shows the plot that is open, whichever answer comes last', async () => {
    const { open, load } = requests()
    const plot = ref('a')
    const scope = effectScope()
    const { data, loading } = scope.run(() => useLoad(load, [plot]))!
    open[0]!.answer('a')
    await flushPromises()
    expect(data.value).toBe('a')

    plot.value = 'b'
    await nextTick()
    // A changed source empties the data before the new answer, so plot a never shows under b.
    expect(data.value).toBeUndefined()
    plot.value = 'c'
    await nextTick()
    open[2]!.answer('c')
    await flushPromises()
    // The older request answers last and is dropped, because its number is no longer the latest.
    open[1]!.answer('b')
    await flushPromises()
    expect([data.value, loading.value]).toEqual(['c', false])

    plot.value = 'd'
    await nextTick()
    // The end of the scope raises the request number, too, so the refusal that follows brings no
    // toast.
    scope.stop()
    open[3]!.refuse({ reason: 'nobody is there any more' })
    await flushPromises()
    expect(toast.value).toBeUndefined()
  })

  it('says that it is slow, takes the late answer, and asks anew after a failure', async () => {
    const { open, load } = requests()
    const { data, error, slow, reload } = effectScope().run(() => useLoad(load))!
    // Long enough for the `LIMITS.told` timer. The request itself isn't given up: its late answer
    // still counts and takes `slow` back.
    vi.advanceTimersByTime(15_000)
    expect(slow.value).toBe(true)
    open[0]!.answer('late')
    await flushPromises()
    expect([data.value, slow.value]).toEqual(['late', false])

    void reload()
    // A reload passes `true` for `anew` and leaves the old data standing until the answer.
    expect([open[1]!.anew, data.value]).toEqual([true, 'late'])
    open[1]!.refuse({ reason: 'no connection' })
    await flushPromises()
    expect(error.value).toEqual({ reason: 'no connection' })
    expect(toast.value?.message).toBe('no connection')

    void reload()
    expect(error.value).toBeUndefined()
    open[2]!.answer('new')
    await flushPromises()
    expect(data.value).toBe('new')
  })

  it('shows what was saved at once, keeps it when nothing newer comes, and offers to ask again', async () => {
    const { open, load } = requests()
    const { renew, state, data } = effectScope().run(() => useLoad(load))!
    open[0]!.answer('north')
    await flushPromises()
    const page = mount(LoadState, { props: { state }, slots: { default: () => data.value } })

    // `renew` writes the changed name before it asks, so the page shows it while the request is
    // still open.
    void renew((name) => `${name} terrace`)
    await nextTick()
    expect(page.text()).toBe('north terrace')
    toast.value = undefined
    // `renew` asks quietly, so this failure shows in the page beside the kept data and raises no
    // toast.
    open[1]!.refuse(unanswered())
    await flushPromises()
    expect([page.text(), toast.value]).toEqual([expect.stringMatching(/up to date.*north terrace/), undefined])

    await page.get('button').trigger('click')
    open[2]!.answer('North terrace')
    await flushPromises()
    expect(page.text()).toBe('North terrace')

    // Answering nothing drops the data, so the old name can't outlast a failed request.
    void renew(() => undefined)
    open[3]!.refuse({ reason: 'no connection' })
    await flushPromises()
    expect(page.text()).not.toContain('North terrace')
  })

  it('shows what is there while the rest is missing, and what has joined it', async () => {
    const rest: { answer: (value: string) => void; refuse: (reason: unknown) => void }[] = []
    const { data, error, reload } = effectScope().run(() =>
      useLoad<string>(async (_, meanwhile) => {
        // The part is held back until `LIMITS.joining` has passed, hence the first undefined
        // below. It then stays even though the rest is refused.
        meanwhile('plots')
        return `plots, ${await new Promise<string>((answer, refuse) => rest.push({ answer, refuse }))}`
      }),
    )!
    const shown = [data.value]
    vi.advanceTimersByTime(600)
    shown.push(data.value)
    rest[0]!.refuse(unanswered())
    await flushPromises()
    shown.push(data.value)
    expect([shown, !!error.value]).toEqual([[undefined, 'plots', 'plots'], true])

    void reload()
    rest[1]!.answer('readings')
    await flushPromises()
    // Lets the second request's timer for the part run out after its full answer: 'plots' must not
    // replace what is complete.
    vi.advanceTimersByTime(600)
    expect(data.value).toBe('plots, readings')
  })

  it('asks anew for what a save may have changed that ended after its page had closed', async () => {
    const { open, load } = requests()
    const form = effectScope()
    const { save } = form.run(() => useSaving({ send: async () => 'id', done: () => {} }))!
    const sent = save()
    // The form's scope ends while the save is still out, which makes the save a late one.
    form.stop()
    const { data } = effectScope().run(() => useLoad(load))!
    open[0]!.answer('without it')
    await sent
    await nextTick()
    // This second request was asked by `useLoad` itself when `lateSaves` changed; the first may
    // have been answered before the save.
    open[1]!.answer('with it')
    await flushPromises()
    expect(data.value).toBe('with it')
  })

  it('keeps what the page has put there over an answer that was out', async () => {
    const { open, load } = requests()
    const { data } = effectScope().run(() => useLoad(load))!
    open[0]!.answer('off')
    await flushPromises()
    const { data: other } = effectScope().run(() => useLoad(load))!
    // Writing while a request is out starts a newer one, so the answer of `open[1]` is overtaken.
    // That makes three requests: one for the first load, two for the other.
    other.value = 'on'
    open[1]!.answer('off')
    await flushPromises()
    expect([data.value, other.value]).toEqual(['off', 'on'])
    open[2]!.answer('on')
    await flushPromises()
    expect([other.value, open.length]).toEqual(['on', 3])
  })

  it('leaves a form alone in which somebody writes when a correction arrives, and asks before it is saved over', async () => {
    // One answer for each load in turn: the first, one for each of the three corrections and one
    // for the reload.
    const answers = ['10 kg', '10 kg', '12 kg', '15 kg', '15 kg']
    const send = vi.fn(async () => {})
    const form = defineComponent({
      components: { FormGroup },
      props: { start: { type: String, required: true } },
      setup: () => useSaving({ send }),
      template: '<FormGroup @submit="save()"><input :value="start" /></FormGroup>',
    })
    let loaded: ReturnType<typeof useLoad<string | undefined>>
    const page = mount({
      components: { EntryForm: form },
      setup: () => (loaded = useLoad(async () => answers.shift(), [], { isEdited: true })),
      template: '<EntryForm v-if="data" :key="edition" :start="data" />',
    })
    await flushPromises()
    const field = () => page.get('input').element as HTMLInputElement
    const first = field()
    const correct = async () => {
      // `useLoad` watches this count and asks again, without anybody having wished for it.
      lateSaves.value++
      await flushPromises()
    }

    await correct()
    // The very same element: an answer equal to what the form began with leaves `edition` alone,
    // so nothing is mounted anew.
    expect(field()).toBe(first)
    // While something lies over the page, '12 kg' is loaded but waits; only closing it lets the
    // form be replaced.
    const close = holdScreen()
    await correct()
    expect(field()).toBe(first)
    close()
    await flushPromises()
    expect(field().value).toBe('12 kg')

    await page.get('input').setValue('13 kg')
    await correct()
    // "Try again" stands over the form, too.
    await loaded!.reload()
    // With entries unsaved, even a reload by the user doesn't replace the form: '15 kg' is kept as
    // the newer answer, and the typed '13 kg' stays.
    expect([field().value, page.text()]).toEqual(['13 kg', expect.stringContaining('has been changed')])
    await page.get('form').trigger('submit')
    await flushPromises()
    // Saving now would overwrite the newer answer, so the question comes first and nothing has
    // been sent.
    expect([openQuestion.value?.title, send.mock.calls.length]).toEqual(['save_over_question', 0])
    openQuestion.value!.answer('no')
    await flushPromises()

    // The button offers the newer answer. After 'yes' the typed entry is given up and the form
    // begins with '15 kg', so the next submit goes through.
    await page.get('button').trigger('click')
    openQuestion.value!.answer('yes')
    await flushPromises()
    expect(field().value).toBe('15 kg')
    await page.get('form').trigger('submit')
    await flushPromises()
    expect(send).toHaveBeenCalledOnce()
  })

  it('fills a form again only while nobody writes in it', async () => {
    const { open, load } = requests()
    const filled: string[] = []
    const scope = effectScope()
    const { reload } = scope.run(() => useLoad(load, [], { isEdited: false, fill: (found) => filled.push(found) }))!
    const { note } = scope.run(() => useEntries())!
    for (const amount of ['10 kg', '12 kg', '15 kg']) {
      open.at(-1)!.answer(amount)
      await flushPromises()
      // '10 kg' fills as the first answer and '12 kg' because nobody has written yet. From this
      // note on there are unsaved entries, so '15 kg' arrives without filling the form.
      if (amount === '12 kg') note()
      void reload()
    }
    expect(filled).toEqual(['10 kg', '12 kg'])
    scope.stop()
  })
})
