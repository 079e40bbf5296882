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
    /** Whether it was ticked off here. */
    isTicked: ({ _id }: PlannerActivity) => !!changed.get(_id),
    /**
     * Called when the planner is asked for, gives what is to be called with the entries that come. They know the marks until
     * then, and hold where somebody else has changed one since.
     */
    whileAsked() {
      const known = new Map(changed)
      return (entries: readonly PlannerActivity[] = []) => {
        for (const { _id, completed } of entries)
          if (known.has(_id) && changed.get(_id) === known.get(_id) && !completed !== !known.get(_id))
            changed.delete(_id)
      }
    },
  }
}
