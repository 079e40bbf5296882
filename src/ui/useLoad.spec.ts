import { flushPromises } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { toast } from '@/notices'
import { useLoad } from './useLoad'

/** Requests that the test answers by hand, in any order. */
function requests() {
  const open: { answer: (value: string) => void; refuse: (reason: unknown) => void; anew: boolean }[] = []
  const load = (anew: boolean) =>
    new Promise<string>((answer, refuse) => {
      open.push({ answer, refuse, anew })
    })
  return { open, load }
}

describe('useLoad', () => {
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
    expect(data.value).toBeUndefined()
    plot.value = 'c'
    await nextTick()
    open[2]!.answer('c')
    await flushPromises()
    open[1]!.answer('b')
    await flushPromises()
    expect([data.value, loading.value]).toEqual(['c', false])

    plot.value = 'd'
    await nextTick()
    scope.stop()
    open[3]!.refuse({ reason: 'nobody is there any more' })
    await flushPromises()
    expect(toast.value).toBeUndefined()
  })

  it('says that it is slow, takes the late answer, and asks anew after a failure', async () => {
    const { open, load } = requests()
    const { data, error, slow, reload } = effectScope().run(() => useLoad(load))!
    vi.advanceTimersByTime(15_000)
    expect(slow.value).toBe(true)
    open[0]!.answer('late')
    await flushPromises()
    expect([data.value, slow.value]).toEqual(['late', false])

    void reload()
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
})
