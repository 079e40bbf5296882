/*
 * Encodes an indexed PNG directly, with zlib for compression and checksums. Pixels are counted by
 * colour, the most frequent colours become the palette, the rest are mapped to their nearest
 * neighbour, and one index byte per pixel is stored. Alpha is ignored, so callers must pass opaque
 * pixels.
 */
import { crc32, deflateSync } from 'node:zlib'

/**
 * The length counts the data alone, while the checksum covers the type as well.
 */
function chunk(type: string, data: Uint8Array) {
  const body = Buffer.concat([Buffer.from(type), data])
  const [length, sum] = [Buffer.alloc(4), Buffer.alloc(4)]
  length.writeUInt32BE(data.length)
  sum.writeUInt32BE(crc32(body))
  return Buffer.concat([length, body, sum])
}

/**
 * Squared distance over the three channels: 0x000000 and 0x030400 are 9 + 16 = 25 apart. Without
 * the root the order of distances stays the same.
 */
const distance = (a: number, b: number) =>
  [0, 8, 16].reduce((sum, shift) => sum + (((a >> shift) & 255) - ((b >> shift) & 255)) ** 2, 0)

/** A flat, opaque drawing with its 256 most frequent colours: a third of what all the shades of its edges weigh. */
export function palettePng(rgba: Uint8Array, width: number, height: number): Uint8Array {
  const colourAt = (pixel: number) => (rgba[pixel * 4]! << 16) | (rgba[pixel * 4 + 1]! << 8) | rgba[pixel * 4 + 2]!
  const counts = new Map<number, number>()
  for (let pixel = 0; pixel < width * height; pixel++)
    counts.set(colourAt(pixel), (counts.get(colourAt(pixel)) ?? 0) + 1)
  const colours = [...counts].sort(([, a], [, b]) => b - a).map(([colour]) => colour)
  const palette = colours.slice(0, 256)
  // A tie keeps the earlier entry, which is the more frequent colour.
  const nearest = (colour: number) =>
    palette.reduce((best, other, at) => (distance(colour, other) < distance(colour, palette[best]!) ? at : best), 0)
  // Holds an entry for each colour in the drawing, so the lookup below cannot miss. The search for
  // a neighbour runs once per colour, not per pixel.
  const places = new Map(colours.map((colour, at) => [colour, at < 256 ? at : nearest(colour)]))

  const rows = Buffer.alloc((width + 1) * height) // each begins with a 0: stored as it is
  // Each row is one byte longer than its pixels. At a width of 4, pixel 5 goes to byte 5 + 1 + 1 =
  // 7, since bytes 0 and 5 are the row marks.
  for (let pixel = 0; pixel < width * height; pixel++)
    rows[pixel + Math.floor(pixel / width) + 1] = places.get(colourAt(pixel))!
  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  // Eight bits per index and colour type 3, a palette; the three zeros left after them mean the
  // standard compression and filtering, without interlacing.
  header.set([8, 3], 8)
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flatMap((colour) => [colour >> 16, (colour >> 8) & 255, colour & 255]))),
    chunk('IDAT', deflateSync(rows, { level: 9, memLevel: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ])
}
