/*
 * Holds back the answer to a save, to see whether it still changes the screen.
 */
import { effectScope } from 'vue'
import { expect, it } from 'vitest'
import { useScreens } from './useScreens'

it('moves nobody on who went back meanwhile, even when they have come again', async () => {
  const { screen, save } = effectScope().run(() => useScreens<'farm' | 'plot' | 'soil'>('plot'))!
  let answer = () => {}
  const slowly = () => save(() => new Promise<void>((resolve) => (answer = resolve)), 'soil')

  const first = slowly()
  screen.value = 'farm'
  screen.value = 'plot'
  answer()
  await first
  expect(screen.value).toBe('plot')

  // Pressed after the return to `plot`, this save belongs to the current visit and may move on.
  const second = slowly()
  answer()
  await second
  expect(screen.value).toBe('soil')
})
