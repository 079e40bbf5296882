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

/** Fills a phone's screen; words stand over its foot. */
const story = (ground: string, large: string, ...small: string[]) =>
  svg(
    360,
    640,
    rect(0, 0, 360, 640, 0, ground) +
      at(84, 130, 6, emojiBody(large)) +
      small.map((thing, index) => at(56 + index * 152, 360, 3, emojiBody(thing))).join(''),
  )

/** What is announced and recommended over the list of plots. */
export const engagement: Pictures = {
  ...Object.fromEntries(
    Object.entries(CATEGORIES).map(([category, icon]) => [`/inAppEngagement/${category}.svg`, line(icon, C.white)]),
  ),
  '/announcement/announcement-time-icon.svg': line('clock', C.white),
  '/announcement/story-bloom.svg': story('#efeafa', 'grapes', 'blossom', 'droplet'),
  '/announcement/story-mildew.svg': story('#e2f0fb', 'cloud-with-rain', 'leaf-fluttering-in-wind', 'eyes'),
  '/announcement/story-harvest.svg': story('#fff3d3', 'basket', 'grapes', 'sun'),
  '/announcement/banner-bloom.svg': banner('#efeafa', 'grapes', 'blossom', 'droplet'),
  '/announcement/banner-mildew.svg': banner(
    '#e2f0fb',
    'cloud-with-rain',
    'leaf-fluttering-in-wind',
    'magnifying-glass-tilted-left',
  ),
  '/announcement/banner-harvest.svg': banner('#fff3d3', 'basket', 'grapes', 'sun'),
}

/** How a card about an article looks: with its tag, two lines of text, and perhaps a picture. */
const card = (picture: string, text: number) =>
  svg(
    640,
    220,
    rect(0, 0, 640, 220, 28, C.brandInk) +
      rect(32, 32, 170, 44, 22, '#3d8061') +
      rect(64, 48, 106, 12, 6, C.white) +
      picture +
      rect(text, 112, 576 - text, 18, 9, C.white) +
      rect(text, 152, 400 - text / 2, 18, 9, C.white),
  )

export const promptTemplates: Pictures = {
  '/inAppEngagement/homePagePromptWithoutImage.png': card('', 32),
  '/inAppEngagement/homePagePromptWithImage.png': card(
    rect(32, 96, 130, 96, 14, '#e2f4ec') + at(59, 106, 2.4, emojiBody('seedling')),
    190,
  ),
}
