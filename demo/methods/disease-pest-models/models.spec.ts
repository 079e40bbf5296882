/*
 * Checks the model handlers against the shared demo world: who may apply a model, what is refused,
 * what stays untouched and what history is told. Handlers are run with call, because they read the
 * caller from this. The tests change that world as they go, so the first one puts the mildew plots
 * back as it found them.
 */
import { expect, it } from 'vitest'
import { as } from '../../testing'
import { appliedModels, ownPlots, plots } from '../../world'
import { plotsOf } from './applying'
import { namesOf } from './catalogue'
import { diseaseHistory } from './history'
import { diseaseAndPestModels } from './models'
import { modelsV2 } from './secondFramework'
import { pestTracking } from './tracking'

const [asha, vikram, nitin] = ['9000000001', '9000000002', '9000000010'].map(as)
const mildew = { identifier: 'GRAPE_POWDERY_MILDEW', parentCrop: 'GRAPE' }
/**
 * Reads the plot straight from the world, with no caller, so a test can also check plots that a
 * caller may not see.
 */
const runsOn = (plotId: string) => appliedModels(plots.get(plotId)!).map(({ identifier }) => identifier)
const { applyDieaseasePredictionToPlot: apply } = diseaseAndPestModels

it('applies a model to own plots alone, and leaves their other models as they are', () => {
  const before = plotsOf(asha!, mildew.identifier)
  // The foreign plot is rejected while the changes are worked out, before any model is switched,
  // so this failed call leaves nothing half done.
  expect(() => apply.call(asha!, mildew, [...before, 'plot-v2-grape'])).toThrow('plot_not_accessible_error')
  expect(() => apply.call(nitin!, mildew, [])).toThrow('not allowed')
  // The model exists but is of kind pest, and the disease handler treats that like an unknown one.
  expect(() => apply.call(asha!, { ...mildew, identifier: 'PEST_GRAPE_THRIPS' }, [])).toThrow('models_unknown_error')

  const others = runsOn('plot-apple')
  // Plots that can't take the model come back by name, while the others in the same call are
  // switched on.
  expect(apply.call(asha!, mildew, [...before, 'plot-apple', 'plot-seven'])).toEqual([
    { _id: 'plot-seven', name: 'Tomatoes at the gate' },
  ])
  expect(runsOn('plot-apple')).toEqual([...others, mildew.identifier])
  // The list is the whole wanted set, so sending the earlier one takes the model off plot-apple
  // again. That run then shows up as past below.
  apply.call(asha!, mildew, before)
  expect(runsOn('plot-apple')).toEqual(others)

  const { data } = diseaseHistory.getActiveDiseaseModels.call(asha!, 'plot-apple') as { data: object[] }
  expect(data).toHaveLength(others.filter((identifier) => !identifier.startsWith('PEST')).length)
  expect(diseaseHistory.getPastDiseaseModels.call(asha!, 'plot-apple')).toMatchObject([
    { identifier: mildew.identifier },
  ])
})

it('names to a viewer of two plots no others', () => {
  const ids = plotsOf(asha!, mildew.identifier)
  const names = namesOf(nitin!.signedIn(), [{ _id: 'all', identifier: mildew.identifier, plots: ids }])
  expect(names.length).toBeLessThan(ids.length)
  expect(ownPlots(nitin!.signedIn())).toEqual(
    expect.arrayContaining(names.map((plot) => expect.objectContaining(plot))),
  )
})

it('changes in the second framework only what the caller has changed', () => {
  const change = (caller = vikram!, ids: string[], before: string[]) =>
    modelsV2.applyPestV2ModelToPlot.call(
      caller,
      { pestIdentifier: 'GRAPE_FUNGAL_DOWNY_MILDEW', name: '' },
      { cropIdentifier: 'KIRVO_CROP_GRAPE', name: '' },
      ids,
      before,
    )
  expect(() => change(vikram, ['plot-thompson'], [])).toThrow('plot_not_accessible_error')
  // The plot was in the list before and is not in the new one, so it is removed. plot-v2-soil is
  // in neither list and keeps its model, as the last check shows. The empty result means that no
  // plot was refused.
  expect(change(vikram, [], ['plot-v2-grape'])).toEqual([])
  expect(runsOn('plot-v2-grape')).not.toContain('GRAPE_DOWNY_MILDEW')
  expect(runsOn('plot-v2-soil')).toContain('GRAPE_DOWNY_MILDEW')
})

it('keeps own models with their customer, whoever the call says made them', () => {
  const pest = { name: 'Borer', desc: 'Sawdust', creator: 'user-9000000002', img: '' }
  const model = { name: 'Borer', creator: '', baseTemperature: '10', thresholds: [{ name: 'Eggs', value: 5 }] }
  // This caller's customer has no crop of its own called ROSES, so the lookup fails before the
  // pest is looked at.
  expect(() => pestTracking.savePestModel.call(vikram!, pest, model, 'ROSES')).toThrow('models_unknown_error')
  expect(() => pestTracking.savePestModel.call(asha!, pest, { ...model, thresholds: [] }, 'ROSES')).toThrow()
  expect(pestTracking.savePestModel.call(asha!, pest, model, 'ROSES')).toBe('Created')
  // Both calls derive the identifier ROSES/BORER, so the second finds the first.
  expect(pestTracking.savePestModel.call(asha!, pest, model, 'ROSES')).toBe('Exist')
  // The name is upper-cased to ROSES before it is compared, so letter case makes no new crop.
  expect(pestTracking.createPestCropModel.call(asha!, 'roses', '')).toBe('Exist')
})

it('tells the history of plots that the caller sees, for the time in which a disease was watched', () => {
  const [from, to] = [new Date(Date.now() - 5 * 86_400_000), new Date()]
  const ask = (plot: string) => diseaseHistory.grapePowderyMildewAnalytics.call(asha!, plot, from, to)
  expect(() => ask('plot-v2-grape')).toThrow('plot_not_accessible_error')
  // Five days back to now touches six calendar days, both ends counted; the four forecast days
  // come on top.
  expect(ask('plot-thompson')).toMatchObject({ data: { length: 6 }, forecast: { powderyIndexes: { length: 4 } } })
  // The plot is visible but the model never ran there, which gives an empty series and not an
  // error.
  expect(ask('plot-onion')).toMatchObject({ data: [] })
})
