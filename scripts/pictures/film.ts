/*
 * Draws a short film of a phone on which a finger steps through stories, and records it as MP4.
 * For a given second, `playing` says which story runs and `finger` draws the touch; `frame` joins
 * both into one SVG. `tutorialFilm` makes all frames beforehand and lets Chromium paint them on a
 * canvas while a recorder runs. Recording happens in real time, so a call takes longer than the
 * film.
 */
import { chromium } from '@playwright/test'
import { dot, rect, stroke } from './shapes'
import { at, C, emojiBody, lineBody, strokes, svg } from './svg'

const WIDTH = 360
const HEIGHT = 640
const FRAMES_PER_SECOND = 15
const LENGTH = 10.5
/** Seconds that a story is shown. */
const STORY = 3

const stories = [
  { ground: '#efeafa', things: ['grapes', 'blossom', 'droplet'] },
  { ground: '#e2f0fb', things: ['cloud-with-rain', 'leaf-fluttering-in-wind', 'umbrella'] },
  { ground: '#fff3d3', things: ['basket', 'tomato', 'sun'] },
]

/** What the finger does: at the right to go on, at the left to go back, and held to stop. */
const touches = [
  { from: 2, until: 2.3, x: 262, sign: 'player-track-next' },
  { from: 4.6, until: 4.9, x: 98, sign: 'player-track-prev' },
  { from: 6.3, until: 8.5, x: 180, sign: 'player-pause' },
]

/** Which story plays, and how far it is, from 0 to 1. */
function playing(second: number) {
  // The times here repeat those of `touches` and must change with them: a story changes when the
  // finger lifts, at 2.3 and 4.9.
  if (second < 2.3) return { story: 0, part: second / STORY }
  if (second < 4.9) return { story: 1, part: (second - 2.3) / STORY }
  // Takes off the time held so far, at most the 2.2 seconds from 6.3 to 8.5. At second 7 that is
  // 0.7, so 1.4 remain, and they stay 1.4 until the finger lifts. At second 10 it is 2.9, nearly
  // the whole story.
  const rest = second - Math.min(Math.max(second - 6.3, 0), 2.2) - 4.9
  return { story: 0, part: Math.min(rest / STORY, 1) }
}

function finger(second: number) {
  // The hand shows from 0.7 seconds before a touch until 0.4 after it. These spans must not
  // overlap, because `find` takes the first that fits.
  const touch = touches.find(({ from, until }) => second > from - 0.7 && second < until + 0.4)
  if (!touch) return ''
  const isDown = second >= touch.from && second <= touch.until
  // The ring grows by 90 a second up to 30, which it reaches after a third of a second; the first
  // touch ends at 27.
  const ring = isDown ? Math.min((second - touch.from) * 90, 30) : 0
  return (
    (isDown || second > touch.until
      ? dot(180, 300, 44, '#000000aa') + at(156, 276, 2, strokes(C.white, lineBody(touch.sign), 2))
      : '') +
    (ring ? `<circle cx="${touch.x}" cy="430" r="${ring}" fill="#00613c66"/>` : '') +
    at(touch.x - 38, isDown ? 424 : 438, 2.6, emojiBody('backhand-index-pointing-up'))
  )
}

function frame(second: number) {
  const { story, part } = playing(second)
  const { ground, things } = stories[story]!
  // Stories before the current one have a full bar, those after it an empty one.
  const bars = stories.map((_, index) => {
    const filled = index < story ? 1 : index === story ? part : 0
    return (
      rect(50 + index * 88, 84, 82, 5, 2.5, '#00000033') + rect(50 + index * 88, 84, 82 * filled, 5, 2.5, C.brandInk)
    )
  })
  // Later shapes cover earlier ones, so the finger comes last.
  return svg(
    WIDTH,
    HEIGHT,
    rect(0, 0, WIDTH, HEIGHT, 0, '#000') +
      rect(28, 56, 304, 528, 34, '#31444a') +
      rect(38, 66, 284, 508, 26, ground) +
      bars.join('') +
      at(110, 150, 4.4, emojiBody(things[0]!)) +
      at(70, 320, 2.4, emojiBody(things[1]!)) +
      at(214, 320, 2.4, emojiBody(things[2]!)) +
      stroke('M80 500H280M80 526H220', '#00000033', 10) +
      finger(second),
  )
}

/** How news are watched, without a word: MP4, which only a browser can write here. */
export async function tutorialFilm(): Promise<Buffer> {
  // 10.5 seconds at 15 frames make 157.5, which Array.from cuts to 157; the last frame is that of
  // second 10.4.
  const frames = Array.from({ length: LENGTH * FRAMES_PER_SECOND }, (_, n) => frame(n / FRAMES_PER_SECOND))
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' })
  try {
    const page = await browser.newPage()
    // This function runs inside the page and sees nothing of this module, so sizes and rate are
    // handed over with the frames.
    const film = await page.evaluate(
      async ({ frames, width, height, rate }) => {
        // Everything is decoded before the recorder starts, so that no frame has to wait for its
        // picture.
        const pictures = await Promise.all(
          frames.map(async (markup) => {
            const picture = new Image()
            // Unencoded, the `#` of a colour would end the address.
            picture.src = `data:image/svg+xml,${encodeURIComponent(markup)}`
            await picture.decode()
            return picture
          }),
        )
        const canvas = Object.assign(document.createElement('canvas'), { width, height })
        const pen = canvas.getContext('2d')!
        const recorder = new MediaRecorder(canvas.captureStream(rate), {
          mimeType: 'video/mp4;codecs=avc1.42E01E',
          videoBitsPerSecond: 300_000,
        })
        const parts: Blob[] = []
        recorder.ondataavailable = ({ data }) => parts.push(data)
        // Without this the film could begin with an empty canvas.
        pen.drawImage(pictures[0]!, 0, 0)
        recorder.start()
        const start = performance.now()
        for (const [index, picture] of pictures.entries()) {
          // Waits are reckoned from the start, not from the frame before, so delays don't add up:
          // frame 30 is due after 2000 ms, however late frame 29 was.
          await new Promise((resolve) => setTimeout(resolve, start + (index * 1000) / rate - performance.now()))
          pen.drawImage(picture, 0, 0)
        }
        // The recorder hands over its last data before it reports the stop, so `parts` is complete
        // afterwards.
        await new Promise((resolve) => {
          recorder.onstop = resolve
          recorder.stop()
        })
        const bytes = new Uint8Array(await new Blob(parts).arrayBuffer())
        // What leaves the page must be plain data: each byte travels as one character, and latin1
        // turns it back into the same byte.
        return Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')
      },
      { frames, width: WIDTH, height: HEIGHT, rate: FRAMES_PER_SECOND },
    )
    return Buffer.from(film, 'latin1')
  } finally {
    // Also when drawing or recording fails, or the browser would go on running.
    await browser.close()
  }
}
