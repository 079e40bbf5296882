/*
 * Runs the real watcher of `offerSurveys` against mocked backend, navigation and account. Each row
 * starts without a user, installs the watcher, then signs somebody in and looks for both the
 * backend call and the encoded address.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { nextTick, ref } from 'vue'
import { offerSurveys } from './survey'

/**
 * Mock factories are lifted above the imports, so the functions they use must be hoisted too.
 */
const { call, go, page } = vi.hoisted(() => ({ call: vi.fn(), go: vi.fn(), page: { known: true, name: 'dashboard' } }))
vi.mock('@/backend', () => ({ call }))
vi.mock('./navigation', () => ({ go, isKnown: () => page.known, routeName: () => page.name }))
vi.mock('./account', async () => {
  const { ref } = await import('vue')
  const user = ref()
  return { user, customer: ref({}), isOnboarded: () => true, hasAccess: () => user.value?.roles?.includes('NPS_USER') }
})
const { user } = (await import('./account')) as unknown as { user: ReturnType<typeof ref> }

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

test.each([
  ['is asked from ten on', 10, ['NPS_USER'], 'dashboard', true],
  ['is left alone before', 9, ['NPS_USER'], 'dashboard', false],
  ['needs the right', 10, [], 'dashboard', false],
  ['is not asked on the survey itself', 10, ['NPS_USER'], 'nps-survey', false],
])('a user %s', async (_, hour, roles, name, isAsked) => {
  vi.setSystemTime(new Date(2026, 11, 23, hour))
  user.value = undefined
  page.name = name
  call.mockReset().mockResolvedValue('Q 4')
  go.mockReset()
  offerSurveys()
  user.value = { _id: 'asha', roles }
  await nextTick()
  await vi.advanceTimersByTimeAsync(1)
  // Watchers of earlier rows are still running and react as well, so one sign-in can cause several
  // calls.
  expect(call.mock.calls.length > 0).toBe(isAsked)
  expect(go.mock.calls.flat().includes('/nps-survey?npsCode=Q%204')).toBe(isAsked)
})
