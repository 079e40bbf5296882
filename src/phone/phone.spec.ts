// @vitest-environment happy-dom
import { nextTick, ref, shallowRef } from 'vue'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { toast } from '@/notices'
import { urgency } from './appUpdate'
import { backButton } from './backButton'
import { followLink } from './deepLinks'
import { pickFile } from './files'
import { inAppOpen, webAddress } from './inAppOpen'
import { tellOutages } from './outages'
import { openMessage } from './push'

/**
 * Calls of vi.mock are moved above the imports, so what their factories use must be hoisted as
 * well. The factories fill in `status` and `user`.
 */
const mocks = vi.hoisted(() => ({
  isPhone: false,
  call: vi.fn(async () => undefined),
  go: vi.fn(),
  status: undefined as unknown as { value: string },
  user: undefined as unknown as { value: unknown },
}))

// Starts as offline, so the immediate run of the watcher in tellOutages counts no try.
vi.mock('@/backend', () => ({
  call: mocks.call,
  connectionStatus: (mocks.status = ref('offline')),
  settings: { ownHosts: ['app.example'] },
}))
// A getter, because tests switch the shell on after the modules have been imported: a plain value
// would stay false.
vi.mock('./platform', () => ({
  get isPhone() {
    return mocks.isPhone
  },
}))
vi.mock('@/session', () => ({
  go: mocks.go,
  user: (mocks.user = shallowRef<unknown>()),
  customer: ref({ _id: 'c' }),
  // Without a group the route is not public, and a customer is set above: whether a link is
  // followed hangs on the user alone.
  currentRoute: () => ({ meta: {} }),
}))

beforeEach(() => {
  vi.useFakeTimers()
  toast.value = undefined
  // mockClear forgets the calls but keeps the async function behind them. openMessage needs its
  // promise to put a catch on.
  mocks.call.mockClear()
  mocks.go.mockClear()
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  mocks.isPhone = false
})

describe('an opened message', () => {
  it('is reported once, as composed by staff if it was, and leads on', async () => {
    await openMessage({
      notificationComposerId: 'n',
      sessionId: 's',
      deviceUuid: 'd',
      pathToRedirect: '/notifications',
    })
    expect(mocks.call.mock.calls).toEqual([['updateNotificationOpenStatus', 'n', 'd']])
    expect(mocks.go).toHaveBeenCalledWith('/notifications')
  })

  it('opens web pages beside the app', async () => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null)
    await openMessage({ sessionId: 's', deviceUuid: 'd', pathToRedirect: 'https://news.example/a?b=1' })
    expect(mocks.call.mock.calls).toEqual([['updateNotificationOpenStatusForGeneralNotifications', 's', 'd']])
    // window.open is handed a URL object, not a string.
    expect(String(open.mock.calls[0]?.[0])).toBe('https://news.example/a?b=1')
    expect(mocks.go).not.toHaveBeenCalled()
  })
})

// An address without a scheme is resolved against the app's own page. The last three parse as
// URLs, too, but are neither http(s) nor below the app's root.
it.each([
  ['https://news.example/x', 'https://news.example/x'],
  ['/variety/preview?id=1', 'https://app.example/variety/preview?id=1'],
  ['javascript:alert(1)', undefined],
  ['data:text/html,<script>', undefined],
  ['intent://scan/#Intent;end', undefined],
])('opens %s as %s', (address, opened) => {
  expect(webAddress(address, 'https://app.example/dashboard')?.href).toBe(opened)
})

it('follows links to other pages of the iPhone app, whose address is none of the web', async () => {
  mocks.isPhone = true
  vi.stubGlobal('location', new URL('capacitor://localhost/help-section/article/mites'))
  await inAppOpen('/alert?of=mites')
  await inAppOpen('javascript:alert(1)')
  expect(mocks.go.mock.calls).toEqual([['/alert?of=mites']])
})

it('keeps the field of a file in the page while somebody chooses', async () => {
  const field = () => document.querySelector<HTMLInputElement>('body > input[type=file]')
  for (const [end, files] of Object.entries({ change: [new File(['x'], 'leaf.png')], cancel: [] })) {
    // pickFile appends and clicks its field before it first waits, so the field can be looked up
    // on the next line.
    const chosen = pickFile('image/*')
    // A script can't put a plain array into a file field, so a property of the element itself
    // hides the built-in one. With the empty list of a cancel, files[0] is undefined, just what
    // pickFile gives.
    Object.defineProperty(field(), 'files', { value: files })
    field()!.dispatchEvent(new Event(end))
    expect(await chosen).toBe(files[0])
    expect(field()).toBeNull()
  }
})

it('keeps a link until somebody is signed in, and only the latest', async () => {
  followLink('https://app.example/farm?a=1')
  followLink('https://app.example/notifications?a=1&b=x%26y')
  // A link to a foreign host is dropped before the waiting one is forgotten, so the second link
  // stays.
  followLink('https://elsewhere.example/upgrade')
  expect(mocks.go).not.toHaveBeenCalled()
  // Even an empty list of roles counts as signed in.
  mocks.user.value = { roles: [] }
  await nextTick()
  expect(mocks.go.mock.calls).toEqual([['/notifications?a=1&b=x%26y']])
})

it('leaves the app with the second of two quick presses, never while something is open', () => {
  const leave = vi.fn()
  let open = true
  const press = backButton(() => open, leave)
  // A press that closes something is not remembered as the first of two: the next one brings the
  // toast instead of leaving.
  press()
  expect(toast.value).toBeUndefined()
  open = false
  press()
  expect(toast.value?.id).toMatch(/^exit_app_toast/)
  // Exactly 2000 ms is too late, so this press counts as a first one again; the next comes 1999 ms
  // after it and leaves. The fake timers move Date.now along.
  vi.advanceTimersByTime(2000)
  press()
  expect(leave).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1999)
  press()
  expect(leave).toHaveBeenCalledOnce()
})

it('tells an outage once, at the seventh try; short outages add up', () => {
  tellOutages()
  const fail = (times: number) => {
    // Both changes fall into one tick. A watcher without the sync flush would find the status back
    // at offline and count nothing.
    for (let i = 0; i < times; i++) {
      mocks.status.value = 'connecting'
      mocks.status.value = 'offline'
    }
  }
  fail(3)
  // Nothing has been told yet, so connecting leaves the count at 3. Three more make 6, still
  // silent, and the next try finds 6 and tells.
  mocks.status.value = 'connected'
  fail(3)
  expect(toast.value).toBeUndefined()
  fail(1)
  expect(toast.value?.style).toBe('error')
  toast.value = undefined
  // Without a connection in between, the outage counts as told, however many tries follow.
  fail(9)
  expect(toast.value).toBeUndefined()
})

// The first three rows use the default limits. In the fourth the missing immediate limit would
// count as 0, but the type rules that kind out; in the last, 1 day is below both 2 and 14.
it.each([
  [undefined, 0, 'none'],
  [undefined, 1, 'flexible'],
  [undefined, 4, 'immediate'],
  [{ type: 'FLEXIBLE', flexibleUpdateStalenessDays: 2 }, 30, 'flexible'],
  [{ flexibleUpdateStalenessDays: 2, immediateUpdateStalenessDays: 14 }, 1, 'none'],
] as const)('with %o asks for a version that is %i days old: %s', (config, days, expected) => {
  expect(urgency(config, days)).toBe(expected)
})
