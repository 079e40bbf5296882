import type { User } from '@/backend'
import { grants, type Grant, type Scope, type ScopePlot } from '../backend'

/** The ticked plots, each with its ticked grants. */
export type Ticks = Record<string, readonly Grant[] | undefined>

export const everything = (plots: readonly ScopePlot[]): Ticks =>
  Object.fromEntries(plots.map(({ _id }) => [_id, grants]))

/** What a user sees and gets now, as far as the plots are among these. */
export const ticksOf = (
  { scope, plotEntitlement }: Pick<User, 'scope' | 'plotEntitlement'>,
  plots: readonly ScopePlot[],
): Ticks =>
  Object.fromEntries(
    plots
      .filter(({ _id }) => scope?.plot?.includes(_id))
      .map(({ _id }) => [_id, grants.filter((grant) => plotEntitlement?.[_id]?.includes(grant))]),
  )

/** In the order of the plots. */
export function scopeOf(plots: readonly ScopePlot[], ticks: Ticks): Scope {
  const plot = plots.map(({ _id }) => _id).filter((id) => ticks[id])
  const granted = (id: string) => grants.filter((grant) => ticks[id]?.includes(grant))
  return { scope: { plot }, plotEntitlement: Object.fromEntries(plot.map((id) => [id, granted(id)])) }
}
