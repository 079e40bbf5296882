/*
 * Tests which tiles `tiles` lets through, with the session replaced by a set of held rights and a
 * rule that knows every path but the soil page.
 */
import { expect, test, vi } from 'vitest'
import { tiles } from './tiles'

const held = vi.hoisted(() => new Set<string>())
vi.mock('@/session', () => ({
  hasAccess: (right: string) => held.has(right),
  isKnown: (path: string) => !path.endsWith('/soil'),
}))
vi.mock('@/ui/lists', () => ({}))

const ids = () => tiles().map(({ id }) => id)

test('tools that need a right show to those who hold it, and unknown pages to nobody', () => {
  const always = ids()
  expect(always).toHaveLength(13)
  expect(always).not.toContain('manage-soil')
  // Rights add up within the test: this one reveals both tiles that name it.
  held.add('VIEW_FEATURE_ALERT_IM')
  expect(ids().filter((id) => !always.includes(id))).toEqual(['in-app-alert', 'in-app-announcements'])
  held.add('SUPER_ADMIN')
  expect(ids().indexOf('app-approval')).toBe(6)
})
