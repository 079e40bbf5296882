import type { Caller } from '../../protocol/caller'
import { riskModel, switchModel } from '../../world'
import { appliedRecords, canTake, changes, type Kind } from './catalogue'

/** Switches a model on for these plots and off for all others; gives those that can't take it. */
export function applyModel(caller: Caller, kind: Kind, identifier: string, before: string[], chosen: string[]) {
  caller.need('MANAGE_FARM')
  const found = riskModel(identifier)
  const model = found?.kind === kind ? found : caller.fail(404, 'models_unknown_error')
  const { added, removed } = changes(caller, before, chosen)
  const refused = added.filter((plot) => !canTake(plot, identifier))
  for (const plot of removed) switchModel(plot, model, false)
  for (const plot of added) if (!refused.includes(plot)) switchModel(plot, model, true)
  return refused.map(({ _id, name }) => ({ _id, name }))
}

export const plotsOf = (caller: Caller, identifier: string) =>
  appliedRecords(caller.signedIn()).find((record) => record.identifier === identifier)?.plots ?? []
