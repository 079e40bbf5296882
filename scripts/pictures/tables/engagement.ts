import { rect } from '../shapes'
import { at, C, emojiBody, line, svg, type Pictures } from '../svg'

const CATEGORIES = {
  VIDEOTUTORIAL: 'video',
  IRRIGATION: 'droplet',
  DISEASE: 'virus',
  PEST: 'bug',
  WEATHER: 'cloud-rain',
  HARDWARE: 'antenna',
  CROP: 'plant-2',
  OTHER: 'book',
}

const banner = (ground: string, ...things: string[]) =>
  svg(
    640,
    200,
    rect(0, 0, 640, 200, 0, ground) +
      things.map((thing, index) => at(90 + index * 170, 40, 3.75, emojiBody(thing))).join(''),
  )

/** What is announced and recommended over the list of plots. */
export const engagement: Pictures = {
  ...Object.fromEntries(
    Object.entries(CATEGORIES).map(([category, icon]) => [`/inAppEngagement/${category}.svg`, line(icon, C.white)]),
  ),
  '/announcement/announcement-time-icon.svg': line('clock', C.white),
  '/announcement/banner-bloom.svg': banner('#efeafa', 'grapes', 'blossom', 'droplet'),
  '/announcement/banner-mildew.svg': banner(
    '#e2f0fb',
    'cloud-with-rain',
    'leaf-fluttering-in-wind',
    'magnifying-glass-tilted-left',
  ),
  '/announcement/banner-harvest.svg': banner('#fff3d3', 'basket', 'grapes', 'sun'),
}
