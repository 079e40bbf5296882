// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { RemoteError } from '@/backend'
import type { RuleRecord } from '@/features/common/alarm-words'
import { openQuestion } from '@/notices'
import { answer, calls, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import AlarmForm from './AlarmForm.vue'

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
  const page = await show(AlarmForm, { rule })
  const save = async () => {
    await page.get('form').trigger('submit')
    await settled()
    await settled()
  }
  return { page, save }
}

beforeEach(() => {
  signedIn({ rights: ['MANAGE_RULE'] })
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
  expect(calls()).toEqual(['updateRule', 'applyRuleToPlot', 'applyRuleToPlot'])
  expect(goUp).toHaveBeenCalledWith('/alarmdashboard')
})
