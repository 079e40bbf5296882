/*
 * Builds the elements under a story: when it was announced, its description and, if its call to
 * action has a title, a button. Texts are appended as strings and so become text nodes, which
 * means that markup in them is shown as written. A tap on the button follows its address first and
 * then runs the caller's `leave`.
 */
import { formatAs, hoursSince, now } from '@/format'
import { inAppOpen } from '@/phone'
import { linkedPath } from '@/phone/deepLinks'
import { go } from '@/session'
import type { Announcement } from '../backend'

const MINUTE = 60_000
const HOUR = 60 * MINUTE

const inWords = new Intl.RelativeTimeFormat('en', { numeric: 'auto' })

/** "3 hours ago", and the date of what is older than a day. */
function announcedOn(createdOn: Date): string {
  // 24.9 hours are floored to 24 and still told in words; from 25 on the date is shown.
  if (Math.floor(hoursSince(createdOn) ?? 0) > 24) return formatAs('D MMMM YYYY', createdOn) ?? ''
  // A creation time ahead of this clock counts as age 0 and reads 'a few seconds ago'.
  const age = Math.max(0, +now() - +createdOn)
  if (age < MINUTE) return 'a few seconds ago'
  // The minus points to the past: 150 seconds are floored to 2 and read '2 minutes ago'.
  if (age < HOUR) return inWords.format(-Math.floor(age / MINUTE), 'minute')
  return inWords.format(-Math.floor(age / HOUR), 'hour')
}

const element = (tag: string, className: string, ...content: (string | Node)[]) => {
  const made = document.createElement(tag)
  made.className = className
  made.append(...content)
  return made
}

function follow(address: string | undefined) {
  // An address that yields a path opens within the app; any other, even a missing one, goes to
  // `inAppOpen`.
  const path = address && linkedPath(address)
  if (path) void go(path)
  else void inAppOpen(address)
}

/** What stands under a story: its date and text, and the way to more. */
export function captionOf({ story, createdOn }: Announcement, leave: () => void): HTMLElement {
  const about = element('div', 'overlay-title-container')
  if (createdOn) {
    const clock = document.createElement('img')
    clock.src = '/announcement/announcement-time-icon.svg'
    clock.alt = ''
    about.append(element('div', 'date-string', clock, announcedOn(createdOn)))
  }
  if (story?.description) about.append(element('p', '', story.description))
  const caption = element('div', 'story-caption', about)

  const { title, url } = story?.cta ?? {}
  if (title) {
    const button = element('button', 'story-link', title)
    button.addEventListener('click', () => {
      follow(url)
      leave()
    })
    caption.append(button)
  }
  return caption
}
