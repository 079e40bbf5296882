// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { openQuestion } from '@/notices'
import { answer, callsOf, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import PlotsDialog from './PlotsDialog.vue'

test('what was accepted or is not listed stays, and a plot that refused stays named', async () => {
  signedIn({ rights: ['MANAGE_FARM'] })
  // The answer lists the plots that refused, by name and not by id.
  answer({ applyPestV2ModelToPlot: [{ name: 'Hill' }] })
  const plotInfo = (ids: string[]) =>
    ids.map((plotId) => ({ plotId, plotName: plotId === 'hill' ? 'Hill' : 'Plot 1', isActive: true }))
  const farmData = [
    { farmName: 'a', name: 'A', plotInfo: plotInfo(['a1', 'hill']) },
    { farmName: 'b', name: 'B', plotInfo: plotInfo(['b1']) },
  ]
  // 'of another crop' is applied but stands in no farm of the choice, so no box shows it; it must
  // still be sent along.
  const page = await show(PlotsDialog, {
    crop: 'GRAPE',
    pestIdentifier: 'MILDEW',
    name: 'Mildew',
    applied: ['of another crop'],
    choice: { farmData },
    choiceState: { data: true, error: undefined, loading: false, slow: false, reload: async () => {} },
  })
  const boxes = () => [...document.querySelectorAll<HTMLInputElement>('[role=dialog] input')]
  // The question opens only after the click has settled, so it can't be answered in the same step.
  const apply = async () => {
    const buttons = document.querySelectorAll<HTMLButtonElement>('[role=dialog] footer button')
    buttons[buttons.length - 1]!.click()
    await settled()
    openQuestion.value!.answer('yes')
    await settled()
  }
  for (const box of boxes()) {
    box.click()
    await settled()
  }
  await apply()
  const dialog = document.querySelector('[role=dialog]')!
  expect(dialog.querySelector('.caution-note')?.textContent).toContain('Hill')
  // The boxes stand for a1, hill and b1: the refused hill falls back to unchecked.
  expect(boxes().map((box) => box.checked)).toEqual([true, false, true])
  expect(page.emitted('applied')).toEqual([[['of another crop', 'a1', 'b1']]])

  // Both a1 and b1 bear this name. They were applied before, so a refusal now leaves them checked.
  answer({ applyPestV2ModelToPlot: [{ name: 'Plot 1' }] })
  await apply()
  expect(callsOf('applyPestV2ModelToPlot').at(-1)![2]).toEqual(['of another crop', 'a1', 'b1'])
  expect(boxes().map((box) => box.checked)).toEqual([true, false, true])

  // Another phone has put it on the hill, and taken it off what is not listed.
  await page.setProps({ applied: ['a1', 'b1', 'hill'] })
  await apply()
  // The new `applied` wins over what the dialog remembered: hill is in although its box was
  // refused, and 'of another crop' is gone.
  expect(callsOf('applyPestV2ModelToPlot').at(-1)!.slice(2)).toEqual([
    ['a1', 'b1', 'hill'],
    ['a1', 'b1', 'hill'],
  ])
})
