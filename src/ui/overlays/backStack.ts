import { onScopeDispose, shallowReactive, watch } from 'vue'
import { hasUnsaved, holdScreen, leavePage, mayLose } from '@/notices'
import { goBack } from '@/session'

interface Open {
  /** Without it, it stays until it goes by itself. */
  close?: () => unknown
  isHeld?: () => boolean
  /** Whether somebody has entered what would be lost with it. */
  hasEntries?: () => boolean
  ignoresEscape?: boolean
}

/** All that lies open, from dialogs and menus to the steps of a page: back and Escape close the last one. */
const stack = shallowReactive<Open[]>([])

export function layOpen(open: Open): () => void {
  stack.push(open)
  const release = holdScreen()
  return () => {
    const at = stack.indexOf(open)
    if (at >= 0) stack.splice(at, 1)
    release()
  }
}

/** For a menu, a step or anything else that is no overlay: back closes it while it is open. */
export function closeOnBack(isOpen: () => boolean, close: () => unknown, hasEntries?: () => boolean) {
  let leave: (() => void) | undefined
  watch(
    isOpen,
    (open) => {
      leave?.()
      leave = open ? layOpen({ close, hasEntries }) : undefined
    },
    { immediate: true, flush: 'sync' },
  )
  onScopeDispose(() => leave?.())
}

async function closeTop() {
  const top = stack.at(-1)
  if (!top?.close || top.isHeld?.() || (top.hasEntries?.() && !(await mayLose()))) return
  if (stack.includes(top)) top.close()
}

/** Whether back has something to close, or to ask, before it leaves the page. */
export const holdsBack = () => stack.length > 0 || hasUnsaved()

/**
 * Asked first by every way back: whether something open has taken it. Where the page's own entries would be lost, the
 * user is asked, and `leave` follows a yes.
 */
export function takeBack(leave: () => unknown = goBack): boolean {
  if (!holdsBack()) return false
  if (stack.length) void closeTop()
  else void leavePage(leave)
  return true
}

globalThis.addEventListener?.('keydown', (event) => {
  if (event.key !== 'Escape' || event.isComposing || event.defaultPrevented || !stack.length) return
  event.preventDefault()
  if (!event.repeat && !stack.at(-1)!.ignoresEscape) void closeTop()
})
