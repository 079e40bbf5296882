/*
 * Builds tables that map a picture's path to its drawing: category icons, announcement stories and
 * banners, feature-launch pictures and two prompt cards. Small builders paint a ground and place
 * emoji or a drawn phone on it, and the tables call them with names and colours. Entries that
 * follow a pattern are made from lists through Object.fromEntries, so a key or a position in those
 * lists decides the path.
 */
import { phone } from '../scene'
import { rect } from '../shapes'
import { at, C, emojiBody, line, svg, type Pictures } from '../svg'

/**
 * The keys become file names, so CROP yields /inAppEngagement/CROP.svg, and the values are icon
 * names for line(). The help desk's table repeats these pairs for its own folder, so a new
 * category has to be added there too if it needs both icons.
 */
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

/**
 * Things start at x = 118, 286 and 454. At scale 2.125 a 32-unit emoji is 68 wide, so three of
 * them end at 522 and leave 118 free on either side. The spacing suits three: a fourth would start
 * at 622 and run past the edge at 640.
 */
const banner = (ground: string, ...things: string[]) =>
  svg(
    640,
    100,
    rect(0, 0, 640, 100, 0, ground) +
      things.map((thing, index) => at(118 + index * 168, 16, 2.125, emojiBody(thing))).join(''),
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

/**
 * Grey of the bars that stand for lines of text on the phone's screen.
 */
const LINE = '#dfe5e2'

/** A phone that shows one thing and what it says. */
const shown = (x: number, y: number, scale: number, thing: string) =>
  phone(
    x,
    y,
    scale,
    at(43, 34, 2, emojiBody(thing)) +
      rect(20, 118, 110, 13, 6.5, C.brand) +
      rect(20, 146, 84, 10, 5, LINE) +
      rect(20, 168, 110, 10, 5, LINE) +
      rect(20, 214, 110, 36, 18, C.brandInk),
  )

/** A new feature of the app: its ground and what stands for it. */
const features = {
  satellite: ['#dcebf8', 'satellite', 'world-map'],
  planner: ['#fff0cf', 'spiral-calendar', 'seedling'],
  irrigation: ['#dff3ea', 'droplet', 'potted-plant'],
  chilling: ['#e7eefb', 'snowflake', 'red-apple'],
  prices: ['#f6e9dc', 'chart-increasing', 'basket'],
} as const

/**
 * The large emoji is drawn twice, on the ground and on the phone's screen. The readonly triple
 * accepts the entries of features because that table is declared as const; without it they would
 * widen to string arrays.
 */
const featureBanner = ([ground, large, small]: readonly [string, string, string]) =>
  svg(
    764,
    274,
    rect(0, 0, 764, 274, 0, ground) +
      at(64, 57, 5, emojiBody(large)) +
      at(276, 113, 3.25, emojiBody(small)) +
      shown(520, 40, 1.15, large),
  )

/**
 * Serves the detail pictures, which pass a feature's ground and its third entry, and the numbered
 * steps, which share one ground. The detail of satellite therefore shows world-map on the phone,
 * while its banner shows satellite there.
 */
const featureStep = (ground: string, thing: string) =>
  svg(640, 400, rect(0, 0, 640, 400, 0, ground) + shown(222, 36, 1.3, thing))

/**
 * The position plus one is the number in the path: satellite becomes step-1.svg and party-popper
 * step-6.svg. Inserting an entry renumbers those after it.
 */
const steps = ['satellite', 'world-map', 'sheaf-of-rice', 'magnifying-glass-tilted-left', 'calendar', 'party-popper']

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
  ...Object.fromEntries(
    Object.entries(features).flatMap(([name, feature]) => [
      [`/feature-launch/banner-${name}.svg`, featureBanner(feature)],
      [`/feature-launch/detail-${name}.svg`, featureStep(feature[0], feature[2])],
    ]),
  ),
  ...Object.fromEntries(
    steps.map((thing, index) => [`/feature-launch/step-${index + 1}.svg`, featureStep('#eef4f0', thing)]),
  ),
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

/**
 * The second argument of card() is the left edge of its text. With 32 the upper line is 576 - 32 =
 * 544 wide and with 190 it is 386, so both end at x = 576. The picture spans 32 to 162, which
 * leaves 28 units before the text at 190.
 */
export const promptTemplates: Pictures = {
  '/inAppEngagement/homePagePromptWithoutImage.png': card('', 32),
  '/inAppEngagement/homePagePromptWithImage.png': card(
    rect(32, 96, 130, 96, 14, '#e2f4ec') + at(59, 106, 2.4, emojiBody('seedling')),
    190,
  ),
}
