import type { Caller } from '../../protocol/caller'
import { noteChange, riskModel, switchModel, type PlotRow } from '../../world'
import { appliedRecords, canTake, changes, type Kind } from './catalogue'

type Applied = 'DISEASE_PREDICTION_APPLY' | 'PEST_DETECTION_APPLY' | 'PEST_PREDICTION_APPLY'

/** Plots that a model has left, and those that it watches from now on. */
export function noteApplied(caller: Caller, type: Applied, name: string, removed: PlotRow[], added: PlotRow[]) {
  const named = (plots: PlotRow[]) => plots.map(({ _id, name }) => ({ _id, name }))
  if (removed.length + added.length)
    noteChange(caller, type, { _id: name, name }, { oldValue: named(removed), newValue: named(added) })
}

/** Switches a model on for these plots and off for all others; gives those that can't take it. */
export function applyModel(caller: Caller, kind: Kind, identifier: string, before: string[], chosen: string[]) {
  caller.need('MANAGE_FARM')
  const found = riskModel(identifier)
  const model = found?.kind === kind ? found : caller.fail(404, 'models_unknown_error')
  const { added, removed } = changes(caller, before, chosen)
  const refused = added.filter((plot) => !canTake(plot, identifier))
  for (const plot of removed) switchModel(plot, model, false)
  const taken = added.filter((plot) => !refused.includes(plot))
  for (const plot of taken) switchModel(plot, model, true)
  noteApplied(
    caller,
    kind === 'disease' ? 'DISEASE_PREDICTION_APPLY' : 'PEST_DETECTION_APPLY',
    identifier,
    removed,
    taken,
  )
  return refused.map(({ _id, name }) => ({ _id, name }))
}

export const plotsOf = (caller: Caller, identifier: string) =>
  appliedRecords(caller.signedIn()).find((record) => record.identifier === identifier)?.plots ?? []
