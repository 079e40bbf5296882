import { ref, watch, type Ref } from 'vue'
import { showError } from '@/notices'
import { go, isKnown } from '@/session'
import { closeOnBack } from '@/ui/overlays/backStack'
import { shieldTaps } from '@/ui/overlays/tapShield'
import { useSaving } from '@/ui/useSaving'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'

/** The screen that a page of steps shows, and how it gets on from there. */
export function useScreens<Screen extends string>(first: Screen) {
  const screen = ref(first) as Ref<Screen>
  watch(screen, shieldTaps, { flush: 'post' })
  const isOpen = whilePageIsOpen()

  /** Counts the screens, to know whether one is still the one on which a button was pressed. */
  let visits = 0
  let pressed = 0
  watch(screen, () => visits++, { flush: 'sync' })

  /** Back shows the screen before, as long as there is one. */
  const leadBack = (before: () => Screen | undefined) =>
    closeOnBack(
      () => !!before(),
      () => (screen.value = before()!),
    )

  /** Not for somebody who went back meanwhile, nor for somebody who has come again since. */
  const staysOn = (from: Screen) => screen.value === from && visits === pressed

  function moveOn(from: Screen, next: Screen) {
    if (staysOn(from)) screen.value = next
  }

  /** Runs what a press of a step's button asks for, and stays on the step when it fails. */
  const { busy, save: press } = useSaving({
    send(task: () => Promise<unknown>) {
      pressed = visits
      return task()
    },
  })

  /** Sends what a screen holds and shows the next one, which may depend on the answer. */
  const save = (task: () => Promise<unknown>, next: Screen | (() => Screen)) => {
    const from = screen.value
    return press(async () => {
      await task()
      moveOn(from, typeof next === 'function' ? next() : next)
    })
  }

  /** Where the app lacks the page that would follow, the plots do. */
  const open = (path: string, replace = false) => go(isKnown(path) ? path : '/dashboard', { replace })

  /** Goes to another page, unless the user has left this one meanwhile. */
  const leave = async (path: string) => {
    if (isOpen()) await open(path)
  }

  /** For a page that has nothing to offer: back doesn't lead to it again. */
  const turnAway = async (path: string) => {
    if (isOpen()) await open(path, true)
  }

  /** The same for somebody who can't go on here, with the reason. */
  async function giveUp(error: unknown, path: string) {
    if (!isOpen()) return
    showError(error)
    await turnAway(path)
  }

  return { screen, busy, leadBack, staysOn, moveOn, press, save, leave, turnAway, giveUp }
}
export type Screens<Screen extends string> = ReturnType<typeof useScreens<Screen>>
