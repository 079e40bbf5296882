// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { RemoteError } from '@/backend'
import type { RuleRecord } from '@/features/common/alarm-words'
import { dropUnsaved, hasUnsaved, isAllOnItsWay, lateSaves, openQuestion } from '@/notices'
import { answer, calls, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import AlarmEditorPage from './AlarmEditorPage.vue'

const goUp = vi.hoisted(() => vi.fn())
vi.mock('@/session', async (original) => ({ ...(await original<typeof import('@/session')>()), goUp }))

const rule: RuleRecord = {
  _id: 'rule',
  name: 'Cold',
  conditions: [
    { isAvg: false, parameter: 'TC', operator: 'LESS_THAN', value: 8, timePeriod: 2, timeParameter: 'HOUR' },
  ],
  conditionRelationShip: [],
  plots: ['north'],
}

async function open() {
  const page = await show(AlarmEditorPage, { ruleId: 'rule' })
  const save = async () => {
    await page.get('form').trigger('submit')
    await settled()
    await settled()
  }
  return { page, save }
}

beforeEach(() => {
  signedIn({ rights: ['MANAGE_RULE'] })
  answer({ getRule: rule })
  goUp.mockClear()
})

test('a name that is taken is found out before saving, however fast one is', async () => {
  answer({ checkDuplicateNameRule: (name) => name === 'Dry' })
  const { page, save } = await open()
  await page.get('#alarm-name').setValue('Dry')
  await save()
  expect(page.text()).toContain('This rule name already exists')
  expect(calls()).not.toContain('updateRule')

  await page.get('#alarm-name').setValue('Dry again')
  await save()
  expect(callsOf('updateRule')[0]![0]).toMatchObject({ _id: 'rule', name: 'Dry again', plots: [] })
  expect(callsOf('applyRuleToPlot')).toEqual([['rule', ['north']]])
  expect(goUp).toHaveBeenCalledWith('/alarmdashboard')
})

test('an alarm that is saved but watches no plot says so, and only its plots are sent again', async () => {
  answer({ applyRuleToPlot: new RemoteError(503, 'Busy') })
  const { save } = await open()
  await save()
  expect(openQuestion.value?.title).toBe('alarm_saved_without_plots')
  expect(goUp).not.toHaveBeenCalled()

  answer({ applyRuleToPlot: {} })
  openQuestion.value!.answer('yes')
  await settled()
  expect(calls().filter((name) => name !== 'getRule')).toEqual(['updateRule', 'applyRuleToPlot', 'applyRuleToPlot'])
  expect(goUp).toHaveBeenCalledWith('/alarmdashboard')
})

test('an alarm leaves no plot by a change, whoever has put it there and however often saving fails', async () => {
  const { page, save } = await open()
  // The backend takes all plots off what is changed.
  let plots = ['north', 'of another phone']
  answer({
    getRule: () => ({ ...rule, plots }),
    updateRule: () => void (plots = []),
    applyRuleToPlot: new RemoteError(503, 'Busy'),
  })
  await save()
  openQuestion.value!.answer('no')
  page.unmount()

  plots = ['of a third one']
  answer({ applyRuleToPlot: {} })
  await (await open()).save()
  expect(callsOf('applyRuleToPlot').at(-1)).toEqual(['rule', ['north', 'of another phone', 'of a third one']])

  await (await open()).save()
  expect(callsOf('applyRuleToPlot'), 'it was taken off all plots since').toHaveLength(2)
})

test.each([
  ['found by saving', (save: () => unknown) => save()],
  ['told by the page', () => lateSaves.value++],
])('what another phone has written since is saved over only if one says so, and then at once: %s', async (_, find) => {
  const { page, save } = await open()
  answer({ getRule: { ...rule, name: 'Colder' } })
  await page.get('#alarm-description').setValue('Cover the young plants')
  await find(save)
  await settled()
  expect(page.text()).toContain('This has been changed meanwhile')
  await save()
  expect(openQuestion.value?.title).toBe('save_over_question')
  expect(calls()).not.toContain('updateRule')

  openQuestion.value!.answer('yes')
  await settled()
  expect(callsOf('updateRule')).toMatchObject([[{ name: 'Cold', description: 'Cover the young plants' }]])
})

test('an alarm without conditions is refused before anything else is asked', async () => {
  const { page, save } = await open()
  await page.get('.condition [aria-label="Remove condition 1"]').trigger('click')
  openQuestion.value!.answer('yes')
  await settled()
  await save()
  expect([page.find('[role=alert]').exists(), calls(), isAllOnItsWay()]).toEqual([true, ['getRule'], false])
})

test('a condition that comes or goes is an entry', async () => {
  const { page } = await open()
  expect(hasUnsaved()).toBe(false)
  await page.get('.adding button').trigger('click')
  expect(hasUnsaved()).toBe(true)

  dropUnsaved()
  await page.get('.condition [aria-label="Remove condition 1"]').trigger('click')
  openQuestion.value!.answer('yes')
  await settled()
  expect(hasUnsaved()).toBe(true)
})
