import { nextTick, ref } from 'vue'
import { pageName, showError, tellFailed } from '@/notices'
import { whilePageIsOpen } from '../whilePageIsOpen'

/**
 * Takes a change, best with `save` of `useSaving`. Until it has ended, the control is busy; it goes on showing the old
 * value until the page holds the new one.
 */
export type Save<Value> = (value: Value) => unknown

/** What a control that can save does with a change: tell the page or hand it to `save`, then show what the page holds. */
export function useChange<Value>(
  save: () => Save<Value> | undefined,
  tell: (value: Value) => void,
  showHeld: () => void,
) {
  const busy = ref(false)
  const isOpen = whilePageIsOpen()

  async function hand(value: Value, to: Save<Value>) {
    busy.value = true
    const page = pageName()
    try {
      await to(value)
    } catch (error) {
      tellFailed(page, error, isOpen() && showError)
    } finally {
      busy.value = false
    }
  }

  async function change(value: Value) {
    const to = save()
    if (!to) tell(value)
    else if (!busy.value) void hand(value, to)
    await nextTick()
    showHeld()
  }

  return { busy, change }
}
