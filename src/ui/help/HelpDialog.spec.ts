// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { call, settings } from '@/backend'
import { go } from '@/session'
import type { LocalizedTooltipDetails } from './backend'
import HelpDialog from './HelpDialog.vue'

// The same `settings` object serves the whole run, so it is filled in place before each test and
// never replaced.
vi.mock('@/backend', () => ({ call: vi.fn(), settings: {} }))
vi.mock('@/session', () => ({
  currentRoute: () => ({ path: '/dashboard' }),
  go: vi.fn(),
  hasEntitlement: () => false,
  user: { value: { profile: { lang: 'mr' } } },
}))

// the video is an empty page here
const { happyDOM } = window as unknown as { happyDOM: { settings: { enableIframePageLoading: boolean } } }
happyDOM.settings.enableIframePageLoading = true

beforeEach(() => {
  vi.clearAllMocks()
  Object.assign(settings, { ownHosts: ['app.example'], videoHosts: { embed: 'about:blank#' } })
})

async function open(answer: Promise<LocalizedTooltipDetails | undefined>) {
  // Only the question for the details gets the given answer; other calls, the metrics among them,
  // resolve with nothing.
  vi.mocked(call).mockImplementation(
    (method) => (method === 'getLocalizedTooltipDetails' ? answer : Promise.resolve()) as never,
  )
  const dialog = mount(HelpDialog, { props: { data: 'Gauge Block' } })
  await flushPromises()
  return dialog
}

/**
 * The actions reported, in their order: the action is the fourth argument, after method, path and
 * identifier.
 */
const uses = () =>
  (vi.mocked(call).mock.calls as unknown[][])
    .filter(([method]) => method === 'setTooltipMetrics')
    .map(([, , , action]) => action)

/**
 * Searches the document, for `mount` leaves its own element outside it. A dialog left mounted
 * would still be found by the next test.
 */
const button = (words: string) =>
  [...document.querySelectorAll<HTMLButtonElement>('[role=dialog] button')].find((each) => each.innerText === words)!

// A rejection and an empty answer must end alike: one `close`, no metric, and no `modal-opened`
// left on the body, which outlives a single test.
test.each([
  ['fails', () => Promise.reject(new Error('offline'))],
  ['is empty', () => Promise.resolve(undefined)],
])('help that %s closes the dialog and frees the page', async (_, answer) => {
  const dialog = await open(answer())
  expect(dialog.emitted('close')).toHaveLength(1)
  expect(uses()).toEqual([])
  dialog.unmount()
  expect(document.body.classList.contains('modal-opened')).toBe(false)
})

test('video and links fall back to English', async () => {
  // The user reads `mr`. The video has `en` and `hi`, so English wins over the other language; the
  // first link has only `en`, while the second has `mr` and needs no fallback.
  const dialog = await open(
    Promise.resolve({
      videos: { en: 'https://video.example/watch?v=abc-DEF_123', hi: 'https://video.example/watch?v=abc-DEF_999' },
      primaryCTAKey: { value: 'See my plots' },
      primaryCTALinks: { en: 'https://app.example/dashboard' },
      secondaryCTAKey: { value: 'Open the planner' },
      secondaryCTALinks: { mr: 'https://app.example/crop-planner?plot=1' },
    }),
  )
  expect(document.querySelector('iframe')?.getAttribute('src')).toBe('about:blank#abc-DEF_123')

  button('See my plots').click()
  expect(go).toHaveBeenCalledWith('/dashboard')
  button('Open the planner').click()
  expect(go).toHaveBeenCalledWith('/crop-planner?plot=1')
  // No button was pressed for `learnMore`: it is reported once help has come, unlike in the
  // failing cases above.
  expect(uses()).toEqual(['learnMore', 'primaryCTA', 'secondaryCTA'])
  // One `close` for each button. Nobody unmounts the dialog in answer here, so the second button
  // can still be pressed.
  expect(dialog.emitted('close')).toHaveLength(2)
  dialog.unmount()
})
