import { getCurrentScope, shallowReactive } from 'vue'
import { call } from '@/backend'
import { useSaving } from '@/ui/useSaving'
import type { Completion, PlannerActivity } from '../backend'
import type { Rules } from './rules'

/** What the grower ticks off while the planner is open. An entry may show in two places: both follow. */
export function useMarks({ methods }: Rules) {
  const scope = getCurrentScope()!
  const changed = shallowReactive(new Map<string, Completion | false>())

  const savingOf = (id: string) =>
    scope.run(() =>
      useSaving({
        async send(isDone: boolean): Promise<Completion | false> {
          const answer = isDone ? await call(methods.mark, id) : !(await call(methods.unmark, id))
          if (!!answer !== isDone) throw new Error()
          return answer as Completion | false
        },
        done: (answer) => void changed.set(id, answer),
      }),
    )!
  const savings = new Map<string, ReturnType<typeof savingOf>>()
  function saving(id: string) {
    if (!savings.has(id)) savings.set(id, savingOf(id))
    return savings.get(id)!
  }

  return {
    completion: ({ _id, completed }: PlannerActivity) => (changed.has(_id) ? changed.get(_id) : completed) || undefined,
    isBusy: ({ _id }: PlannerActivity) => saving(_id).busy.value,
    /** Answers whether it is saved. */
    mark: ({ _id }: PlannerActivity, isDone: boolean) => saving(_id).save(isDone),
    /** The planner came anew, and knows. */
    forget: () => changed.clear(),
  }
}
