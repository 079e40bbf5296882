/*
 * Brings a visitor to the app's rating and reports how far they came, without letting a failed
 * report disturb them. On a phone, calling `useRating` requests the rating dialog at once, and the
 * store page is the way out if that request fails. Elsewhere nothing opens until `rateNow` is
 * called. Visits and store choices of signed-out visitors are counted by a separate call.
 */
import { call, settings } from '@/backend'
import { now } from '@/format'
import { inAppOpen, isPhone, platform } from '@/phone'
import { openStorePage, requestReview } from '@/phone/storeReview'
import { accountSettled, currentRoute, go, goBack } from '@/session'
import type { RatingSession } from '../backend'

/** A phone that shows its rating dialog says nothing until the user is done with it. */
const MAX_DIALOG_WAIT_TIME_ANDROID = 2000

const PLATFORMS = { android: 'Android', ios: 'iOS', web: '' }

const IS_APPLE = /iPhone|iPad|iPod|Macintosh|Mac OS/

/**
 * Makes ' app ' into 'APP', which `leave` compares with; blank text and whatever isn't text become
 * undefined, so `record` leaves the key out.
 */
const word = (value: unknown) => (typeof value === 'string' && value.trim().toUpperCase()) || undefined

/** Leads to the app's rating in the store that suits the device, and records how far it came. */
export function useRating() {
  const ratingPageVisitedAt = now()
  const { query } = currentRoute() ?? {}
  const source = word(query?.source)
  const campaign = word(query?.campaign)

  const record = (what: Pick<RatingSession, 'ratingDialogWasShown' | 'redirectedToStore'>) => {
    const at = now()
    const session: RatingSession = {
      ...(what.ratingDialogWasShown
        ? { ratingDialogWasShown: true, ratingDialogWasShownAt: at }
        : { redirectedToStore: true, redirectedToStoreAt: at }),
      ratingPageVisitedAt,
      platform: PLATFORMS[platform],
      ...(source && { source }),
      ...(campaign && { campaign }),
    }
    call('saveAppRatingMetrics', { session }).catch(() => {})
  }

  // One promise serves both the visit and a later tap, so the account state is asked for once.
  const isAnonymous = accountSettled().then((state) => state === 'signed-out')
  const recordVisitor = async (isVisit: boolean, store?: 'APP_STORE' | 'PLAY_STORE') => {
    if (await isAnonymous) call('saveAnonymousUserMetrics', isVisit, store).catch(() => {})
  }

  const leave = () => (source === 'APP' ? goBack() : void go('/'))

  let isOpening = false
  async function openStore() {
    // A second tap while the store page is still opening would otherwise record and leave twice.
    if (isOpening) return
    isOpening = true
    const hasOpened = await openStorePage()
    isOpening = false
    // If the store didn't open, nothing is recorded and the visitor stays on the page.
    if (!hasOpened) return
    record({ redirectedToStore: true })
    leave()
  }

  async function offerDialog() {
    // On Android a request still pending after 2000 ms is recorded as a shown dialog. One that
    // settles earlier clears the timer and records nothing.
    const timer = setTimeout(
      () => platform === 'android' && record({ ratingDialogWasShown: true }),
      MAX_DIALOG_WAIT_TIME_ANDROID,
    )
    const isOffered = await requestReview().then(
      () => true,
      () => false,
    )
    clearTimeout(timer)
    if (!isOffered) await openStore()
  }

  function rateNow() {
    if (isPhone) return openStore()
    // Whatever doesn't name an Apple system, a Windows browser included, is sent to the Play
    // Store.
    const isApple = IS_APPLE.test(navigator.userAgent)
    void recordVisitor(false, isApple ? 'APP_STORE' : 'PLAY_STORE')
    return inAppOpen(isApple ? settings.kirvoAppAppStoreLink : settings.kirvoAppPlayStoreLink)
  }

  if (isPhone) void offerDialog()
  void recordVisitor(true)

  return { rateNow, leave }
}
