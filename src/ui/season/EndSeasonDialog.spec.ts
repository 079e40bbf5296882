// @vitest-environment happy-dom
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { call, RemoteError } from '@/backend'
import { openQuestion, toast } from '@/notices'
import { go, reloadPage } from '@/session'
import { plot } from '@/testing/plot'
import EndSeasonDialog from './EndSeasonDialog.vue'

const shown = vi.hoisted(() => ({ route: {} }))
const showPage = (path: string) => (shown.route = { path, params: { plotId: 'plot-1' } })
vi.mock('@/backend', async (original) => ({ ...(await original<typeof import('@/backend')>()), call: vi.fn() }))
vi.mock('@/session', () => ({
  currentRoute: () => shown.route,
  pageOfNow() {
    const { route } = shown
    return () => shown.route === route
  },
  go: vi.fn(),
  reloadPage: vi.fn(),
}))

beforeEach(() => {
  vi.clearAllMocks()
  standing = () => Promise.resolve(plot())
  showPage('/plot-dashboard/plot-1/false')
})

const endings = () =>
  (vi.mocked(call).mock.calls as unknown[][]).filter(([method]) => method === 'endSeasonWithGivenEndDate')

/** What stands on the plot by then. */
let standing: () => Promise<unknown>

async function answerQuestion(yes: boolean, end: () => Promise<unknown> = () => Promise.resolve()) {
  vi.mocked(call).mockImplementation((method) => {
    if (method === 'getActiveSeasonStartDateForPlot') return Promise.resolve(new Date(2026, 2, 5, 9)) as never
    return (method === 'getPlotDetails' ? standing() : end()) as never
  })
  const dialog = mount(EndSeasonDialog, { props: { plot: plot() } })
  await flushPromises()
  document.querySelector<HTMLElement>('[role=dialog] footer button')!.click()
  openQuestion.value!.answer(yes ? 'yes' : 'no')
  await flushPromises()
  const closings = dialog.emitted('close')
  dialog.unmount()
  return closings
}

test('without a choice the season ends today, a minute before midnight', async () => {
  expect(await answerQuestion(true)).toHaveLength(1)
  const end = new Date()
  end.setHours(23, 59, 0, 0)
  expect(endings()).toEqual([['endSeasonWithGivenEndDate', 'plot-1', end]])
  expect(go).toHaveBeenCalledWith('/dashboard')
})

test('who closes the dialog while the season ends is led on all the same, unless they went elsewhere', async () => {
  for (const elsewhere of [false, true]) {
    vi.mocked(go).mockClear()
    let ended = () => {}
    const ending = new Promise<void>((resolve) => (ended = resolve))
    await answerQuestion(true, () => ending)
    if (elsewhere) showPage('/farm')
    ended()
    await flushPromises()
    expect(vi.mocked(go).mock.calls).toEqual(elsewhere ? [] : [['/dashboard']])
  }
})

test('any other page starts anew where it is', async () => {
  showPage('/farm/farm-1/plot/plot-1')
  await answerQuestion(true)
  expect(go).not.toHaveBeenCalled()
  expect(reloadPage).toHaveBeenCalledWith('hard')
})

test('who thinks better of it ends nothing', async () => {
  expect(await answerQuestion(false)).toBeUndefined()
  expect(endings()).toEqual([])
})

test.each([
  ['another crop stands there by now', () => Promise.resolve(plot({ activeCropId: 'onions' })), 'Another crop'],
  ['nobody says what stands there', () => Promise.reject(new RemoteError(503, 'Busy')), 'Busy'],
])('no season ends unseen where %s', async (_, now, words) => {
  standing = now
  expect(await answerQuestion(true)).toBeUndefined()
  expect(endings()).toEqual([])
  expect(toast.value?.message).toContain(words)
})

test('a refused date leaves the dialog open and says from when on one may choose', async () => {
  const refusal = { error: 'INVALID_END_DATE', reason: 'season_end_date_out_of_season_error' }
  expect(await answerQuestion(true, () => Promise.reject(refusal))).toBeUndefined()
  expect(toast.value?.message).toContain('05 Mar 2026')
  expect(go).not.toHaveBeenCalled()
})
