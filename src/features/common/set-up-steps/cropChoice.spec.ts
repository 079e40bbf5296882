/*
 * Plays answers to the crop choice in an order that each test decides. The mocked `call` settles
 * nothing by itself but queues its question in `asked`; a test then answers, fails or discards the
 * entries. Choosing a season puts a question for its ages behind, so the queue holds seasons and
 * ages in the order of asking.
 */
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { useCropChoice } from './cropChoice'

const asked: { method: string; about: unknown; answer: (value: unknown) => void; fail: (error: unknown) => void }[] = []
vi.mock('@/backend', () => ({
  call: (method: string, about: unknown) =>
    new Promise((answer, fail) => void asked.push({ method, about, answer, fail })),
}))

const season = (_id: string) => [{ _id, name: _id }]
const ages = (_id: string) => ({ ages: [{ _id, isForAgeDisabledSeason: true }] })
/**
 * Needs an open question, as it takes the oldest one. The flush lets the follow-up question reach
 * the queue before the test goes on.
 */
const next = async (value: unknown) => {
  asked.shift()!.answer(value)
  await flushPromises()
}
const make = () => effectScope().run(useCropChoice)!

beforeEach(() => void (asked.length = 0))

it('knows the only variety of the crop tapped last, whatever comes late', async () => {
  const crop = make()
  crop.tapCrop('grape')
  crop.tapCrop('apple')
  const [grape, apple] = asked
  apple!.answer([{ identifier: 'royal', variety: 'Royal' }])
  grape!.answer([{ identifier: 'sonaka', variety: 'Sonaka' }])
  await flushPromises()
  expect(crop.onlyVarietyOf('grape')).toBeUndefined()
  expect(crop.onlyVarietyOf('apple')).toEqual({ varietyIdentifier: 'royal', varietyName: 'Royal' })
})

it('plants no crop with the season or age of the crop before', async () => {
  const crop = make()
  crop.setSeasonDataForCrop('tomato', 'abhinav')
  await next(season('kharif'))
  // Taken out of the queue so that `next` below answers the seasons of the potato, while these
  // ages come after their planting is gone.
  const lateAges = asked.shift()!
  crop.setSeasonDataForCrop('potato', 'jyoti')
  lateAges.answer(ages('one season'))
  await next([])
  expect([crop.season.value, crop.age.value]).toEqual([undefined, undefined])
  expect(crop.lists.value.listOfSeasons).toEqual([])
})

it('keeps what was chosen when the same planting is looked up again, and asks again for what failed', async () => {
  const crop = make()
  crop.setSeasonDataForCrop('tomato', 'abhinav')
  await next(season('kharif'))
  await next(ages('one season'))
  crop.setSeasonDataForCrop('tomato', 'abhinav')
  expect(crop.age.value?.id).toBe('one season')
  asked.shift()!.fail(undefined)
  await flushPromises()
  expect(crop.lists.value.listsState).toBe('failed')
  crop.retry()
  expect(asked[0]!.method).toBe('getCropSeasons')
})

it('leaves a season that the grower chose while the list was still on its way', async () => {
  const crop = make()
  crop.setSeasonDataForCrop('tomato', 'abhinav')
  await next([...season('kharif'), ...season('rabi')])
  crop.setSeasonDataForCrop('tomato', 'abhinav')
  crop.chooseSeason({ id: 'rabi', name: 'rabi' })
  // Discards the open ages of `kharif`, so that `next` reaches the second question for seasons.
  asked.shift()
  await next([...season('kharif'), ...season('rabi')])
  expect(crop.season.value?.id).toBe('rabi')
})
