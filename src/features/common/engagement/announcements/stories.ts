/*
 * Turns announcements into stories for a Vistaro player, plays them and reports what was watched.
 * `build` replaces the player kept under one fixed id, `start` runs it and then publishes its
 * container in `screen`, and closing withdraws the container. `playAll` builds anew, while
 * `playFrom` reuses a player that holds the same stories. A banner's id is remembered from the tap
 * until the player closes, so that the reports can name what started the play.
 */
import { shallowRef } from 'vue'
import { call } from '@/backend'
import { formatAs, now } from '@/format'
import type { Announcement } from '../backend'
import { validateItemOptions, type VistaroItemOptions } from '../stories/options'
import { Vistaro } from '../stories/Vistaro'
import { captionOf } from './caption'
import './announcements.css'

const PLAYER = 'kirvo-in-app-announcements'
const SECONDS_PER_PICTURE = 5

/** The player's element while stories play. */
export const screen = shallowRef<HTMLElement>()

/** The banner that started the play of now. */
let clickedBannerId: string | undefined

const today = () => formatAs('DD-MM-YYYY', now())!
const player = () => Vistaro.getInstance(PLAYER)
/** Nobody waits for what is only counted. */
const aside = (answer: Promise<unknown>) => void answer.catch(() => {})

export const closeStories = () => player()?.close()

function leaveBy({ _id }: Announcement) {
  closeStories()
  aside(call('trackAnnouncementCtaClick', { announcementId: String(_id), date: today() }))
}

/** Nothing for an announcement that can't be played: the others still are. */
function storyOf(announcement: Announcement): VistaroItemOptions[] {
  const { type, story: address, imageDuration } = announcement.story ?? {}
  const story = {
    id: String(announcement._id),
    type,
    ...(type === 'video'
      ? { videoUrl: address }
      : { imageUrl: address, duration: imageDuration ?? SECONDS_PER_PICTURE }),
  }
  try {
    // Each story is validated in a list of its own, so one that throws costs only itself.
    const [item] = validateItemOptions([story])
    return [{ ...item!, overlay: captionOf(announcement, () => leaveBy(announcement)) }]
  } catch {
    return []
  }
}

function build(stories: VistaroItemOptions[]) {
  // The former player goes before another takes its id, and also when there is nothing left to
  // play.
  player()?.destroy()
  if (!stories.length) return undefined
  const built = new Vistaro(stories, { muted: true, containerId: PLAYER })
  built.addEventListener('vistaro-item-close', ({ detail }) => {
    const { id } = detail.closedItem
    aside(
      call('trackAnnouncementAnalytics', {
        date: today(),
        playCause: clickedBannerId ?? 'AUTO',
        maxPlayTime: built.maxProgressMap[id],
        announcementId: id,
      }),
    )
  })
  built.addEventListener('vistaro-close', () => {
    clickedBannerId = undefined
    // A player withdraws only its own container, so a late close can't take its successor off the
    // screen.
    if (screen.value === built.container) screen.value = undefined
  })
  return built
}

async function start(stories?: Vistaro) {
  if (!stories) return
  await stories.start()
  // Published only once the start has succeeded; if it rejects, `screen` keeps its former value.
  screen.value = stories.container
}

export const playAll = (announcements: Announcement[]) => start(build(announcements.flatMap(storyOf)))

/** Plays from one announcement on, and those before it at the end. */
export function playFrom(id: string, announcements: Announcement[]) {
  const stories = announcements.flatMap(storyOf)
  const ids = stories.map((story) => story.id)
  const at = ids.indexOf(id)
  if (at < 0) return
  const held = [...(player()?.items.keys() ?? [])]
  // The order is left out of the comparison, because an earlier tap may have rotated it.
  const isCurrent = held.length === ids.length && ids.every((each) => held.includes(each))
  // `build` gives a player here, since the id was found and the list therefore isn't empty.
  const playing = isCurrent ? player()! : build(stories)!
  // A player that isn't closed is left as it is, and the tap changes nothing.
  if (playing.state !== 'closed') return
  clickedBannerId = id
  // With stories a, b, c, d and a tap on c, the order becomes c, d, a, b.
  playing.order = [...ids.slice(at), ...ids.slice(0, at)]
  void start(playing)
}

export function endStories() {
  player()?.destroy()
  screen.value = undefined
}
