// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { reactive } from 'vue'
import { RemoteError } from '@/backend'
import { openQuestion, toast } from '@/notices'
import { answer, callsOf, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import { overlays } from '@/ui/overlays'
import AlarmPage from '../view/AlarmPage.vue'
import { applyDisease, applyPestPrediction, type ModelToApply } from './applyModel'
import { applyRule } from './applyRule'

const go = vi.hoisted(() => vi.fn())
vi.mock('@/session', async (original) => ({ ...(await original<typeof import('@/session')>()), go }))

const onPlot = (name: string, crop = 'GRAPE') => plot({ _id: name, name, crop: { cropIdentifier: crop } })
const farms = [
  { _id: 'f', name: 'Farm', plots: [onPlot('north'), onPlot('south'), onPlot('guava', 'GUAVA')] },
  { _id: 'bare', name: 'Bare', plots: [{ ...onPlot('old'), sensorNodes: [] }] },
]
const button = (words: string) =>
  [...document.querySelectorAll<HTMLButtonElement>('[role=dialog] footer button')].find(
    (found) => found.textContent?.trim() === words,
  )!
const boxes = () => [...document.querySelectorAll<HTMLInputElement>('[role=dialog] input')]
const ticked = () => boxes().map((box) => box.checked)

async function tap(...at: number[]) {
  for (const index of at) {
    boxes()[index]!.click()
    await settled()
  }
}
async function save() {
  button('Save').click()
  await settled()
}

beforeEach(async () => {
  signedIn({ rights: ['MANAGE_RULE', 'MANAGE_FARM'] })
  answer({ getAllFarm: farms, applyRuleToPlot: {} })
  await show(overlays.DialogHost)
})

test('what the user neither touches nor sees stays applied', async () => {
  applyRule(() => ({ _id: 'rule', plots: ['elsewhere', 'old', 'north'] }))
  await settled()
  expect(ticked()).toEqual([true, false, false, true])
  expect(boxes()[3]!.disabled).toBe(true)
  await tap(0, 1)
  await save()
  expect(callsOf('applyRuleToPlot')).toEqual([['rule', ['elsewhere', 'old', 'south']]])
  expect(go).toHaveBeenCalledWith('/alarmdashboard')
  expect(boxes()).toEqual([])
})

test('what another phone has applied since the page of the alarm opened stays applied', async () => {
  const rule = { _id: 'rule', name: 'Cold', conditions: [], conditionRelationShip: [] }
  answer({ getRuleWithPlots: { ...rule, plots: ['north'] } })
  const page = await show(AlarmPage, { ruleId: 'rule' })
  answer({ getRuleWithPlots: { ...rule, plots: ['north', 'guava'] } })
  await page.get('.actions button').trigger('click')
  await settled()
  await tap(1)
  await save()
  expect(callsOf('applyRuleToPlot')).toEqual([['rule', ['north', 'guava', 'south']]])
})

test('a plot that another phone puts under the alarm while one chooses stays there', async () => {
  applyRule(() => ({ _id: 'rule', plots: ['north'] }))
  await settled()
  await tap(0, 1)
  answer({ getRuleWithPlots: { plots: ['north', 'guava'] } })
  await save()
  expect(callsOf('applyRuleToPlot')).toEqual([['rule', ['guava', 'south']]])
})

test('after a refusal, what the backend holds now is what counts', async () => {
  applyRule(() => ({ _id: 'rule', plots: [] }))
  await settled()
  await tap(0, 1)
  answer({ applyRuleToPlot: { notCompitablePlots: [{ _id: 'south', name: 'south' }] } })
  await save()
  expect(toast.value?.message).toContain('south')
  expect(ticked()).toEqual([true, false, false, false])

  await tap(0)
  answer({ applyRuleToPlot: {} })
  await save()
  expect(callsOf('applyRuleToPlot').at(-1)).toEqual(['rule', []])
})

test('plots that did not load, or a user without the right, save nothing', async () => {
  answer({ getAllFarm: new RemoteError(503, 'Busy') })
  applyRule(() => ({ _id: 'rule', plots: ['north'] }))
  await settled()
  expect(button('Save').disabled).toBe(true)

  signedIn()
  answer({ getAllFarm: farms })
  applyRule(() => ({ _id: 'rule', plots: ['north'] }))
  await settled()
  expect(button('Save')).toBeUndefined()
  expect(boxes().every((box) => box.disabled)).toBe(true)
})

test('a disease model asks before it goes to another crop or leaves the automation', async () => {
  answer({ getCropVarieties: [{ stages: [{ stageDiseases: ['MILDEW'] }] }] })
  const model = reactive<ModelToApply>({ identifier: 'MILDEW', name: 'Mildew', cropIdentifier: 'GRAPE', plots: [] })
  const send = vi.fn(async () => [])
  applyDisease({ crop: 'Grape', model: () => model, send })
  await settled()
  await tap(0, 2)
  await save()
  expect(openQuestion.value?.text).toMatch(/grape.*: guava\./)
  openQuestion.value!.answer('no')
  await settled()
  expect(send).not.toHaveBeenCalled()

  await tap(2)
  Object.assign(model, { _id: 'applied', plots: ['south'] })
  await save()
  expect(openQuestion.value?.text).toContain('automation')
  openQuestion.value!.answer('yes')
  await settled()
  const summary = expect.objectContaining({ _id: 'applied', parentCrop: 'Grape', plots: ['south'] })
  expect(send).toHaveBeenCalledExactlyOnceWith(summary, ['south', 'north'])
})

test('a model goes out, too, where nobody answers whether it is part of the automation', async () => {
  answer({ getCropVarieties: () => new Promise<never>(() => {}) })
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const send = vi.fn(async () => [])
  const model: ModelToApply = { identifier: 'MILDEW', name: 'Mildew', cropIdentifier: 'GRAPE', plots: [] }
  applyDisease({ crop: 'Grape', model: () => model, send })
  await vi.advanceTimersByTimeAsync(100)
  boxes()[0]!.click()
  await vi.advanceTimersByTimeAsync(100)
  button('Save').click()
  await vi.advanceTimersByTimeAsync(1_000)
  expect(send).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(10_000)
  vi.useRealTimers()
  expect(send).toHaveBeenCalledOnce()
})

test('a pest model without questions goes out whole, and stays as it was', async () => {
  const model = { identifier: 'THRIPS', name: 'Thrips', plots: ['north'], owner: 'KIRVO' }
  const send = vi.fn(async () => [])
  applyPestPrediction({ crop: 'Grape', model: () => model, send })
  await settled()
  await save()
  expect(send).not.toHaveBeenCalled()

  applyPestPrediction({ crop: 'Grape', model: () => model, send })
  await settled()
  await tap(0)
  await save()
  expect(send).toHaveBeenCalledExactlyOnceWith({ ...model, parentCrop: 'Grape' }, [])
  expect(model).not.toHaveProperty('parentCrop')
})
