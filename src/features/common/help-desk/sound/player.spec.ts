// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import Player from './Player.vue'

test('a recording that ends with its page does so without an error', () => {
  const errorHandler = vi.fn()
  const player = mount(Player, { props: { audio: '/a.wav' }, global: { config: { errorHandler } } })
  // Taken before unmounting, so that the events below can still reach the element once its
  // component is gone and its handlers have nothing left to update.
  const { element } = player.get('audio')
  player.unmount()
  for (const told of ['timeupdate', 'durationchange', 'pause']) element.dispatchEvent(new Event(told))
  expect(errorHandler).not.toHaveBeenCalled()
})
