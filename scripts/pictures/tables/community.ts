/*
 * Draws the faces and ticks for opinions, and two scenes built on the shared landscape. The scenes
 * are layered from back to front: land, cloud, plants, then the device or phone. The device at
 * scale 2 stands at (340,450), so its antenna ends at 340 + 44 and 450 - 332, which is (384,118).
 */
import { badge, cloud, land, phone, row, scene, tick } from '../scene'
import { device, dot, stroke } from '../shapes'
import { at, C, emoji, emojiBody, strokes, svg, type Pictures } from '../svg'

const ticked = svg(24, 24, dot(12, 12, 11, C.good) + strokes(C.white, '<path d="M7 12.500l3.500 3.500l6.500-7"/>', 2.6))

/**
 * File name to emoji name. Two files may show the same face, as smile and reaction-7 do.
 */
const faces = {
  'heart-eyes': 'smiling-face-with-heart-eyes',
  'big-smile': 'grinning-face-with-big-eyes',
  disappointed: 'disappointed-face',
  smile: 'slightly-smiling-face',
  'star-eyes': 'star-struck',
  'reaction-1-3': 'crying-face',
  'reaction-4-6': 'worried-face',
  'reaction-7': 'slightly-smiling-face',
  'reaction-8': 'smiling-face-with-smiling-eyes',
  'reaction-9': 'smiling-face-with-heart-eyes',
  'reaction-10': 'star-struck',
}

/** What growers say of the service. */
export const opinions: Pictures = {
  '/correct.svg': ticked,
  '/npsSurvey/tickmark.svg': ticked,
  ...Object.fromEntries(Object.entries(faces).map(([name, face]) => [`/npsSurvey/${name}.svg`, emoji(face)])),
}

/**
 * Centred on 75, the middle of the phone's field of 150. A star at 0.7 is 22.4 wide, so taking off
 * 11 centres it; the first begins at 14 and the last at 114.
 */
const stars = [-50, -25, 0, 25, 50].map((x) => at(75 + x - 11, 170, 0.7, emojiBody('star'))).join('')

export const communityScenes: Pictures = {
  '/upgrade-kirvo.png': scene(
    land() +
      cloud(110, 120) +
      row([
        [110, 446, 1],
        [220, 452, 0.8],
        [540, 440, 1],
      ]) +
      at(340, 450, 2, device()) +
      badge(470, 190, 44, C.brandInk, tick),
  ),
  '/rate-app-image.png': scene(
    land({ x: 540, y: 100 }) +
      cloud(100, 110) +
      row([
        [120, 446, 0.9],
        [530, 442, 0.9],
      ]) +
      phone(245, 110, 1.05, at(43, 66, 2, emojiBody('seedling')) + stroke('M40 150H110', '#dbe5ec', 8) + stars),
  ),
}
