/*
 * Steps through the queue of mayInterrupt under fake timers: an unsaved form and an open dialog
 * each hold back two waiting calls.
 */
import { expect, it, vi } from 'vitest'
import { effectScope, ref } from 'vue'
import { holdScreen, mayInterrupt, useUnsaved } from '.'

it('lets one thing at a time take the screen, once nobody writes and nothing lies open', async () => {
  vi.useFakeTimers()
  const isUnsaved = ref(true)
  const form = effectScope()
  form.run(() => useUnsaved(() => isUnsaved.value))
  const closeDialog = holdScreen()
  const shown: string[] = []
  void mayInterrupt().then(() => shown.push('survey'))
  void mayInterrupt().then(() => shown.push('news'))
  const soon = () => vi.advanceTimersByTimeAsync(100)

  closeDialog()
  await soon()
  expect(shown).toEqual([])
  isUnsaved.value = false
  await soon()
  expect(shown).toEqual(['survey'])

  // Taken within the 500 ms pause after a turn. 5000 ms later that pause is over, so this hold
  // alone keeps the news back.
  const closeSurvey = holdScreen()
  await vi.advanceTimersByTimeAsync(5000)
  expect(shown).toEqual(['survey'])
  isUnsaved.value = true
  closeSurvey()
  await soon()
  expect(shown).toEqual(['survey'])
  // isUnsaved is still true here: the end of the scope alone withdraws the form's claim.
  form.stop()
  await soon()
  expect(shown).toEqual(['survey', 'news'])
  vi.useRealTimers()
})
