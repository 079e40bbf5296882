// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Vistaro } from './Vistaro'

/**
 * Two seconds unless told otherwise, which is 2,000 ms of the fake clock.
 */
const image = (id: string, duration = 2) => ({ id, type: 'image' as const, imageUrl: `/${id}.png`, duration })

let player: Vistaro
const events: string[] = []

beforeEach(async () => {
  vi.useFakeTimers()
  events.length = 0
  player = new Vistaro([image('a'), image('b'), image('c')], { containerId: 'news' })
  player.addEventListener('vistaro-item-close', ({ detail }) => events.push(`left ${detail.closedItem.id}`))
  player.addEventListener('vistaro-close', () => events.push('closed'))
  // The load event is sent by hand; until it comes, start() would only queue a story.
  for (const { mediaEl } of player.items.values()) mediaEl.dispatchEvent(new Event('load'))
  await player.start()
})
afterEach(() => {
  player.destroy()
  vi.useRealTimers()
})

it('plays one story after the other, tells how far each was watched, and ends after the last', () => {
  // Story a ends at the first tick from 2,000 ms on, which leaves b less than 100 ms of play.
  vi.advanceTimersByTime(2100)
  expect(player.currentItem?.id).toBe('b')
  player.pause()
  // Longer than b lasts, to show that paused time doesn't count.
  vi.advanceTimersByTime(5000)
  expect(player.currentItem?.id).toBe('b')
  player.resume()
  // Leaves b after less than 100 of its 2,000 ms, so under 5 percent is recorded, although its bar
  // is filled afterwards.
  player.playNextItem()
  vi.advanceTimersByTime(2100)
  expect(player.state).toBe('closed')
  expect(events).toEqual(['left a', 'left b', 'left c', 'closed'])
  expect(player.maxProgressMap.a).toEqual({ value: 2, percentage: 100 })
  expect(player.maxProgressMap.b!.percentage).toBeLessThan(20)
})

it('steps back from the left third of a tap, holds while a finger rests, and takes a new order only when closed', () => {
  const tap = (x: number, held = 0) => {
    const { mediaEl } = player.currentItem!
    // With a width of 100 from 0 on, x is the percentage itself.
    mediaEl.getBoundingClientRect = () => ({ left: 0, right: 100 }) as DOMRect
    mediaEl.dispatchEvent(new MouseEvent('mousedown'))
    vi.advanceTimersByTime(held)
    mediaEl.dispatchEvent(new MouseEvent('mouseup', { clientX: x }))
  }
  tap(31)
  expect(player.currentItem?.id).toBe('b')
  // 400 ms is more than the 300 of a long press, so the release resumes b instead of stepping on.
  tap(90, 400)
  expect([player.currentItem?.id, player.state]).toEqual(['b', 'playing'])
  // The limit of 30 itself still belongs to the left side.
  tap(30)
  expect(player.currentItem?.id).toBe('a')
  expect(() => (player.order = ['c'])).toThrow('Order cannot be set when vistaro is playing')
})

it.each([
  [[{ ...image('a'), duration: 0 }], 'duration must be a positive integer at index 0'],
  [[image('a'), { id: 'b', type: 'video', videoUrl: ' ' }], 'videoUrl is not a valid string at index 1'],
  [[{ id: 'a', type: 'sound' }], 'Unknown item type sound at index 0'],
])('refuses what it cannot play', (items, fault) => {
  expect(() => new Vistaro(items as never)).toThrow(fault)
})
