import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { Resvg } from '@resvg/resvg-js'
import { palettePng } from '../pictures/palettePng'
import { at, svg } from '../pictures/svg'
import { logos, mark } from '../pictures/tables/illustrations'

const rendered = (picture: string, width: number) =>
  new Resvg(picture, { fitTo: { mode: 'width', value: width } }).render()

function write(file: string, png: Uint8Array) {
  mkdirSync(path.dirname(file), { recursive: true })
  writeFileSync(file, png)
}

export const draw = (file: string, picture: string, width: number) => write(file, rendered(picture, width).asPng())

/** Without a channel for what shines through: the store takes no icon that has one. */
export function drawOpaque(file: string, picture: string, width: number) {
  const { pixels, width: columns, height } = rendered(picture, width)
  write(file, palettePng(pixels, columns, height))
}

/** The mark in the middle of a square; `share` is how much of its side it takes. */
export const centred = (side: number, share: number, ground = '') =>
  svg(
    side,
    side,
    ground + at(side / 2 - (48 * side * share) / 96, side / 2 - (47 * side * share) / 96, (side * share) / 96, mark),
  )

/** A PNG tells its size in its first chunk. */
const sizeOf = (file: string) => {
  const head = readFileSync(file)
  return [head.readUInt32BE(16), head.readUInt32BE(20)] as const
}

/** What shows while the app starts, in the size of the picture that it takes the place of. */
export function drawSplash(file: string) {
  const [width, height] = sizeOf(file)
  const side = Math.min(width, height) / 4
  const logo = logos['/square-logo.png']!.replace(/^<svg[^>]*>|<\/svg>$/g, '')
  const ground = `<rect width="${width}" height="${height}" fill="#f3f5f2"/>`
  draw(file, svg(width, height, ground + at((width - side) / 2, (height - side) / 2, side / 96, logo)), width)
}
