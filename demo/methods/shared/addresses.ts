import type { Caller } from '../../protocol/caller'

/** The demo's own files as this phone reaches them: an address alone, or those inside markup. */
export const whole = (caller: Caller, text: string) =>
  text.replace(/^\/(?=\w)|(?<=src=")\/(?=\w)/g, `${caller.line.origin}/`)
