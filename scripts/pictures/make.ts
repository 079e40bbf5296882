/**
 * Writes every static picture: `npm run pictures`, with `-- demo` also the demo's bucket: crops, stages, diseases and
 * pests, with `-- film` also the film about the news, which takes a browser.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { tutorialFilm } from './film'
import { loaderGif } from './loader'
import { palettePng } from './palettePng'
import type { Pictures } from './svg'
import { alerts } from './tables/alerts'
import { activities, scoutingPhotos } from './tables/activities'
import { communityScenes, opinions } from './tables/community'
import { controls } from './tables/controls'
import { cropPictures } from './tables/crops'
import { avatars, bucket } from './tables/demo'
import { devices } from './tables/devices'
import { engagement, promptTemplates } from './tables/engagement'
import { helpDesk } from './tables/helpDesk'
import { emblems, illustrations, logos } from './tables/illustrations'
import { irrigationIcons, irrigationScene, irrigationSystems } from './tables/irrigation'
import { navigation } from './tables/navigation'
import { planner, plannerScenes } from './tables/planner'
import { riskPictures } from './tables/risks'
import { satellite } from './tables/satellite'
import { sensors } from './tables/sensors'
import { soilPictures } from './tables/soils'
import { spraying } from './tables/spraying'
import { stagePictures } from './tables/stages'
import { trendIcons, trendScenes } from './tables/trends'
import { weather } from './tables/weather'

/**
 * Two folders above this script, so the pictures land in the same place whatever folder the
 * command is run from.
 */
const root = join(import.meta.dirname, '../..')

/**
 * Takes a path relative to the root, makes the folders it lacks and overwrites a file that is
 * already there.
 */
function write(path: string, content: string | Uint8Array) {
  const file = join(root, path)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, content)
}

/**
 * The height follows from the drawing's proportions: 480 by 360 at a width of 240 gives 180.
 * System fonts stay out, so the result does not hang on what a machine has installed.
 */
function png(svg: string, width: number) {
  const image = new Resvg(svg, { fitTo: { mode: 'width', value: width }, font: { loadSystemFonts: false } }).render()
  const pixels = new Uint8Array(image.pixels)
  // Every fourth byte is a pixel's alpha; the colour bytes before it pass unchecked. A single
  // pixel below 255 makes the picture count as transparent.
  const isOpaque = pixels.every((value, at) => at % 4 < 3 || value === 255)
  // palettePng drops alpha, so a drawing with see-through corners has to keep the full PNG that
  // resvg writes.
  return isOpaque ? palettePng(pixels, image.width, image.height) : image.asPng()
}

/**
 * Keys begin with a slash, which is why folder and path are joined without one. The width matters
 * to .png paths alone; other drawings are saved as SVG text.
 */
function writeAll(folder: string, pictures: Pictures, width: number) {
  for (const [path, svg] of Object.entries(pictures)) {
    write(folder + path, path.endsWith('.png') ? png(svg, width) : svg + '\n')
  }
  return Object.keys(pictures).length
}

/**
 * Pairs a width in pixels with the tables rastered at it. Where two tables spread into one object
 * share a path, the later one wins and the path counts once.
 */
const widths: [number, Pictures][] = [
  [
    96,
    {
      ...alerts,
      ...controls,
      ...engagement,
      ...helpDesk,
      ...irrigationIcons,
      ...navigation,
      ...opinions,
      ...planner,
      ...sensors,
      ...trendIcons,
      ...weather,
    },
  ],
  [128, { ...cropPictures, ...stagePictures, ...devices, ...logos, ...emblems, ...avatars, ...activities }],
  [192, soilPictures],
  [320, { ...satellite, ...promptTemplates }],
  [480, scoutingPhotos],
  [640, { ...communityScenes, ...illustrations, ...irrigationScene, ...plannerScenes, ...spraying, ...trendScenes }],
]
let count = widths.reduce((sum, [width, pictures]) => sum + writeAll('public', pictures, width), 0)
write('public/kirvo-loader.gif', loaderGif())
// The GIF comes from no table, so it is added to the count by hand.
count++
if (process.argv.includes('demo')) {
  count +=
    writeAll('demo/pictures', { ...bucket, ...irrigationSystems }, 96) + writeAll('demo/pictures', riskPictures, 480)
}
if (process.argv.includes('film')) write('public/announcement/tutorial.mp4', await tutorialFilm())
console.log(`${count} pictures written`)
