// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import PlotList from '../PlotList.vue'

test("one plot's drip details are not offered for the next", async () => {
  signedIn({ rights: ['MANAGE_FARM'], entitlements: ['ENABLE_CROP_FRAMEWORK_V2'] })
  answer({ getAllFarm: [{ name: 'Sahyadri', plots: ['plot-1', 'plot-2'].map((_id) => plot({ _id })) }] })
  const page = await show(PlotList)
  const spacing = () => document.querySelector<HTMLInputElement>('#emitter-spacing')!
  const open = async (at: number) => {
    const prompts = page.findAll('button').filter((button) => button.text() === 'Add drip details')
    await prompts[at]!.trigger('click')
    await settled()
  }

  await open(0)
  spacing().value = '1.5'
  spacing().dispatchEvent(new Event('input'))
  await open(1)
  expect(spacing().value).toBe('')
})
