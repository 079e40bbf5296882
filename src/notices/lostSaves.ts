import { shallowReactive } from 'vue'
import { HELD_BY_PAGE, NOT_SENT, RemoteError } from '@/errors'

/**
 * Entries that are gone with their page and were not saved: by its name, with the error or a text key that says why. They
 * are told until the user has read them.
 */
export const lostSaves = shallowReactive(new Map<string, unknown>())

/** What the user knows the present page by. */
export const pageName = () => globalThis.document?.title ?? ''

export const tellLost = (page: string, reason: unknown) => void (reason && lostSaves.set(page, reason))

/** Whether it goes with its page, which can't say so itself. */
const isGone = (reason: unknown): reason is RemoteError =>
  reason instanceof RemoteError && reason.silent && reason.error !== HELD_BY_PAGE

/** Of what was under way or written when the sign-in ended, nobody knows whether the backend has it. */
export const isUncertain = (reason: unknown) => isGone(reason) && reason.error !== NOT_SENT

/** A save has failed. Its page says so itself while it is there, unless it goes with the sign-in or the customer. */
export function tellFailed(page: string, error: unknown, sayHere: false | ((error: unknown) => void)) {
  if (sayHere && !isGone(error)) sayHere(error)
  else tellLost(page, error)
}
