// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { answer, later, plot, settled, signedIn } from '@/testing'
import { show } from '@/testing/page'
import PlotList from '../PlotList.vue'

test('each plot has drip details of its own, and what is saved late completes the plot that it is for', async () => {
  signedIn({ rights: ['MANAGE_FARM'], entitlements: ['ENABLE_CROP_FRAMEWORK_V2'] })
  // This promise stays open until `give`, which lets the second sheet be opened while the first
  // plot's save is still under way.
  const saved = later<string>()
  answer({
    getAllFarm: [{ name: 'Sahyadri', plots: ['plot-1', 'plot-2'].map((_id) => plot({ _id })) }],
    addDripDetailsToPlot: () => saved.promise,
  })
  const page = await show(PlotList)
  const field = (id: string) => document.querySelector<HTMLInputElement>(`#${id}`)!
  const prompts = () => page.findAll('button').filter((button) => button.text() === 'Add drip details')
  const open = async (at: number) => {
    await prompts()[at]!.trigger('click')
    await settled()
  }

  await open(0)
  for (const id of ['emitter-spacing', 'lateral-spacing', 'drip-flow-rate', 'drip-efficiency', 'emitter-count']) {
    field(id).value = id === 'drip-efficiency' ? '90' : '4'
    // Setting `value` from a script fires no event, so the page would not notice the entry without
    // this one.
    field(id).dispatchEvent(new Event('input'))
  }
  await settled()
  document.querySelector('.drip-sheet')!.dispatchEvent(new Event('submit', { cancelable: true }))
  // The first plot still has its prompt while its save is pending, so index 1 is the second plot.
  await open(1)
  expect(field('emitter-spacing').value).toBe('')

  saved.give('')
  await settled()
  // Only the first plot was completed, though the second one's sheet was opened last.
  expect(prompts()).toHaveLength(1)
})
