/*
 * Holds the captions of each kind of action, by the text key that is also its stored value. The
 * record type demands an entry for every kind. Whether `end` is there also steers `newAction`:
 * without it the hours entered are ignored and the action ends when it starts.
 */
import type { KindOfAction } from '../backend'

interface Captions {
  /** The class of its card. */
  name: string
  start: string
  /** None: it has no duration. */
  end?: string
}

export const captions: Record<KindOfAction, Captions> = {
  page_take_action_predefined_irrigation: {
    name: 'irrigation-action',
    start: 'page_take_action_irrigation_started_on',
    end: 'page_take_action_irrigation_ended_on',
  },
  page_take_action_predefined_fertigation: {
    name: 'fertigation-action',
    start: 'page_take_action_fertigation_started_on',
    end: 'page_take_action_fertigation_ended_on',
  },
  page_take_action_predefined_spray: { name: 'spray-action', start: 'page_take_action_spray_time' },
  page_take_action_predefined_other: {
    name: 'other-action',
    start: 'page_take_action_start_time',
    end: 'page_take_action_end_time',
  },
}
