// Gives the native Android project the app's icons, permissions and links. The phone tool runs it after each update.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { at, C, svg } from '../pictures/svg'
import { logos, mark } from '../pictures/tables/illustrations'
import { patchManifest } from './manifest'

const root = path.resolve(process.env.CAPACITOR_ROOT_DIR ?? '.')
const main = path.join(root, 'android/app/src/main')
const resources = path.join(main, 'res')

const DENSITIES = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 }

function draw(file: string, picture: string, width: number) {
  mkdirSync(path.dirname(file), { recursive: true })
  writeFileSync(file, new Resvg(picture, { fitTo: { mode: 'width', value: width } }).render().asPng())
}

/** The mark in the middle of a square; `share` is how much of its side it takes. */
const centred = (side: number, share: number, body = mark) =>
  svg(
    side,
    side,
    at(side / 2 - (48 * side * share) / 96, side / 2 - (47 * side * share) / 96, (side * share) / 96, body),
  )

function drawIcons() {
  const tile = logos['/square-logo.png']!
  const round = svg(96, 96, `<circle cx="48" cy="48" r="48" fill="${C.brandInk}"/>${at(12, 12, 0.75, mark)}`)
  for (const [density, scale] of Object.entries(DENSITIES)) {
    const folder = path.join(resources, `mipmap-${density}`)
    draw(path.join(folder, 'ic_launcher.png'), tile, 48 * scale)
    draw(path.join(folder, 'ic_launcher_round.png'), round, 48 * scale)
    draw(path.join(folder, 'ic_launcher_foreground.png'), centred(108, 0.62), 108 * scale)
    draw(path.join(resources, `drawable-${density}`, 'notif.png'), centred(24, 1.1), 24 * scale)
  }
  writeFileSync(
    path.join(resources, 'values/ic_launcher_background.xml'),
    `<?xml version="1.0" encoding="utf-8"?>\n<resources>\n    <color name="ic_launcher_background">${C.brandInk}</color>\n</resources>\n`,
  )
}

/** A PNG tells its size in its first chunk. */
const sizeOf = (file: string) => {
  const head = readFileSync(file)
  return [head.readUInt32BE(16), head.readUInt32BE(20)] as const
}

function drawSplashes() {
  for (const folder of readdirSync(resources).filter((name) => name.startsWith('drawable'))) {
    const file = path.join(resources, folder, 'splash.png')
    if (!readdirSync(path.dirname(file)).includes('splash.png')) continue
    const [width, height] = sizeOf(file)
    const side = Math.min(width, height) / 4
    const logo = logos['/square-logo.png']!.replace(/^<svg[^>]*>|<\/svg>$/g, '')
    const ground = `<rect width="${width}" height="${height}" fill="#f3f5f2"/>`
    draw(file, svg(width, height, ground + at((width - side) / 2, (height - side) / 2, side / 96, logo)), width)
  }
}

if (process.env.CAPACITOR_PLATFORM_NAME !== 'ios') {
  const { ownHosts = [] } = JSON.parse(readFileSync(path.join(root, 'public/settings.json'), 'utf8'))
  const manifest = path.join(main, 'AndroidManifest.xml')
  writeFileSync(manifest, patchManifest(readFileSync(manifest, 'utf8'), ownHosts))
  drawIcons()
  drawSplashes()
  console.log('The Android project has its icons, permissions and links.')
}
