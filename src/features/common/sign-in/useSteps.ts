import { ref, watch, type Ref } from 'vue'
import { closeOnBack } from '@/ui/overlays/backStack'
import { shieldTaps } from '@/ui/overlays/tapShield'

/** The form that a page shows of its several. Back shows the one before, where there is one. */
export function useSteps<Step extends string>(first: Step, before: Partial<Record<Step, Step>>) {
  const step = ref(first) as Ref<Step>
  watch(step, shieldTaps, { flush: 'post' })
  closeOnBack(
    () => !!before[step.value],
    () => (step.value = before[step.value]!),
  )

  /** Somebody who went back meanwhile stays there. */
  function moveOn(from: Step, next: Step) {
    if (step.value === from) step.value = next
  }

  return { step, moveOn }
}
