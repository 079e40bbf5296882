/*
 * Supplies the palette, the frame around a drawing and the artwork of two icon packages. Functions
 * ending in Body return bare fragments to place inside a larger drawing, while emoji, line and
 * solid return finished SVGs. The at helper applies its scale first, then the turn, then the move,
 * so positions are in the outer drawing's units.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

/**
 * An ES module has no require of its own; this one loads the JSON and finds icon files inside
 * their package.
 */
const require = createRequire(import.meta.url)

/** Path under public/ → its drawing as SVG text. A path ending in .png is rastered from it. */
export type Pictures = Record<string, string>

export const C = {
  ink: '#171717',
  soft: '#55606a',
  faint: '#828990',
  brand: '#1ba26f',
  brandInk: '#00613c',
  brandSoft: '#e2f4ec',
  good: '#37b759',
  watch: '#ffa000',
  bad: '#e34646',
  cold: '#469ae3',
  sun: '#ffd36b',
  white: '#ffffff',
}

/**
 * The viewBox equals the size, so one unit is one pixel until a width is chosen for rastering.
 */
export function svg(width: number, height: number, body: string, extra = '') {
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"${extra}>${body}</svg>`
}

const emojis: { icons: Record<string, { body: string }> } = require('@iconify-json/fluent-emoji-flat/icons.json')

/**
 * An unknown name stops the run instead of leaving a blank picture. Replacements go in order, each
 * over the last result: with a to b and then b to c, a ends up as c.
 */
export function emojiBody(name: string, recolour: Record<string, string> = {}) {
  const found = emojis.icons[name]
  if (!found) throw new Error(`No emoji named ${name}`)
  return Object.entries(recolour).reduce((body, [from, to]) => body.replaceAll(from, to), found.body)
}

export const emoji = (name: string, recolour?: Record<string, string>) => svg(32, 32, emojiBody(name, recolour))

/** The paths of a line icon, without its frame. */
export function lineBody(name: string, kind: 'outline' | 'filled' = 'outline') {
  const file = require.resolve(`@tabler/icons/${kind}/${name}.svg`)
  // Drops everything through the opening svg tag, the closing tag, the invisible 24 by 24 frame
  // and the line breaks. Colour and line width go with the tag, so callers must set them again.
  return readFileSync(file, 'utf8')
    .replace(/^[\s\S]*?<svg[\s\S]*?>/, '')
    .replace('</svg>', '')
    .replace(/<path stroke="none" d="M0 0h24v24H0z" fill="none" \/>/, '')
    .replace(/\s*\n\s*/g, '')
}

export const strokes = (colour: string, body: string, width = 1.9) =>
  `<g fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${body}</g>`

/**
 * A width left undefined falls back to the 1.9 of strokes.
 */
export const line = (name: string, colour: string = C.ink, width?: number) =>
  svg(24, 24, strokes(colour, lineBody(name), width))

export const solid = (name: string, colour: string = C.ink) =>
  svg(24, 24, `<g fill="${colour}">${lineBody(name, 'filled')}</g>`)

/** Places a drawing's body: moved, scaled, turned about its own corner. */
export const at = (x: number, y: number, scale: number, body: string, turn = 0) =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${body}</g>`
