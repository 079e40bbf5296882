import type { PlotRecord, Right } from '@/backend'
import type { Question } from '@/notices'
import type { Refusal } from './refusals'

/** What is applied to plots, as the dialog needs to know it. Texts are text keys. */
export interface Application {
  heading: string
  /** Without it one only looks. */
  right: Right
  /** Ids of its plots as the backend holds them now. They are followed while the dialog is open. */
  applied: () => string[]
  /** Asks for them once more, right before a change is sent. */
  load?: () => Promise<string[]>
  needsSoilType?: boolean
  /** What the user has to agree to before it is applied to further plots. */
  question?: (added: PlotRecord[]) => Promise<Question | undefined>
  /** Applies it to these plots and no others; gives those that did not take it, by reason. */
  send: (plotIds: string[]) => Promise<Refusal[]>
  /** How the page goes on, also when nothing had changed. */
  done?: () => unknown
}
