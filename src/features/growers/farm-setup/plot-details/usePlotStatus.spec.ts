import { flushPromises } from '@vue/test-utils'
import { effectScope, shallowRef } from 'vue'
import { expect, it, vi } from 'vitest'
import { RemoteError, type PlotRecord } from '@/backend'
import { openQuestion, toast } from '@/notices'
import type { PlotDetails } from './usePlotDetails'
import { usePlotStatus } from './usePlotStatus'

const call = vi.hoisted(() => vi.fn())
vi.mock('@/backend', async (original) => ({ ...(await original<typeof import('@/backend')>()), call }))

const badDate = new RemoteError('INVALID_END_DATE', 'Not before @season_start_date')
const busy = new RemoteError(500, 'The server is busy')

it.each([
  { name: 'ends the season, then the plot', crop: true, refusals: {}, active: false, running: false, style: 'success' },
  { name: 'has no season to end', crop: false, refusals: {}, active: false, running: false, style: 'success' },
  {
    name: 'stays in use when the day is refused',
    crop: true,
    refusals: { endSeasonWithGivenEndDate: badDate },
    active: true,
    running: true,
    style: 'error',
    says: 'Not before 05 Mar 2026',
  },
  {
    name: 'goes out of use although the season could not end, and says so',
    crop: true,
    refusals: { endSeasonWithGivenEndDate: busy },
    active: false,
    running: true,
    style: 'error',
    says: 'The server is busy',
  },
  {
    name: 'stays in use when only that is refused',
    crop: true,
    refusals: { changePlotStatus: busy },
    active: true,
    running: false,
    style: 'error',
    says: 'The server is busy',
  },
  {
    name: 'stays in use when another phone has planted the next crop',
    crop: true,
    refusals: {},
    now: 'onions',
    active: true,
    running: true,
    style: 'error',
    says: 'Another crop',
  },
])('taking a plot out of use $name', async ({ crop, refusals, now = 'grapes', active, running, style, says = '' }) => {
  const plot = shallowRef({
    _id: 'p',
    name: 'P',
    isActive: true,
    crop: crop ? {} : undefined,
    activeCropId: 'grapes',
  } as PlotRecord)
  const change = (part: Partial<PlotRecord>) => (plot.value = { ...plot.value, ...part })
  call.mockReset().mockImplementation(async (method: string) => {
    const refusal = (refusals as Record<string, unknown>)[method]
    if (refusal) throw refusal
    if (method === 'getPlotDetails') return { activeCropId: now }
    return method === 'getActiveSeasonStartDateForPlot' ? new Date(2026, 2, 5) : undefined
  })
  const { inactivate } = effectScope().run(() => usePlotStatus({ plot, change } as unknown as PlotDetails))!

  void inactivate()
  await flushPromises()
  openQuestion.value!.answer('yes')
  await flushPromises()

  expect(plot.value.isActive).toBe(active)
  expect(!!plot.value.crop).toBe(running)
  expect(toast.value).toMatchObject({ style, message: expect.stringContaining(says) })
  const end = call.mock.calls.find(([method]) => method === 'endSeasonWithGivenEndDate')?.[2] as Date | undefined
  expect(end && [end.getHours(), end.getMinutes(), end.getSeconds(), end.getMilliseconds()]).toEqual(
    crop && now === 'grapes' ? [23, 59, 0, 0] : undefined,
  )
})
