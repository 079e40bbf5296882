import { watch } from 'vue'
import { call } from '@/backend'
import { pathTo } from '@/format/addresses'
import { now } from '@/format/now'
import { mayInterrupt } from '@/notices'
import { customer, hasAccess, isOnboarded, user } from './account'
import { go, isKnown, routeName } from './navigation'

const PAGE = '/nps-survey'
const FIRST_HOUR = 10

export interface SurveyMethods {
  /** The code of a survey that is due for the user. */
  isNpsSurveyDue(now: Date): string | undefined
}

declare module '@/backend/call' {
  interface RemoteMethods extends SurveyMethods {}
}

const mayBeAsked = (now: Date) =>
  isKnown(PAGE) &&
  routeName() !== 'nps-survey' &&
  isOnboarded() &&
  hasAccess('NPS_USER') &&
  now.getHours() >= FIRST_HOUR

/** Asks whenever the user or the customer changes whether a survey is due, and leads to it. */
export function offerSurveys() {
  watch(
    [user, customer],
    async ([asked, owner]) => {
      const asksAt = now()
      if (!asked || !owner || !mayBeAsked(asksAt)) return
      const code = await call('isNpsSurveyDue', asksAt).catch(() => undefined)
      if (!code) return
      await mayInterrupt()
      if (user.value?._id === asked._id && mayBeAsked(now())) void go(pathTo`${PAGE}?npsCode=${code}`)
    },
    { immediate: true },
  )
}
