/*
 * Draws an animation as SVG frames, rasters them with resvg and packs them into one GIF. The
 * frames share a palette and a pace of 90 ms, so 16 of them make a round of 1.44 seconds.
 */
import { Resvg } from '@resvg/resvg-js'
import gifenc from 'gifenc'
import { C, svg } from './svg'

const size = 120
const frames = 16

/** A seedling that breathes inside a ring running round it. */
function frame(n: number) {
  // Frame 4 of 16 has the ring at 90 degrees and a sway of 1, so the leaves lean 4 degrees. Frame
  // 16 would equal frame 0 and is left out, which closes the loop without a stutter.
  const turn = (360 * n) / frames
  const sway = Math.sin((2 * Math.PI * n) / frames)
  return svg(
    100,
    100,
    `<rect width="100" height="100" fill="#fff"/>
    <circle cx="50" cy="50" r="43" fill="none" stroke="${C.brandSoft}" stroke-width="7"/>
    <circle cx="50" cy="50" r="43" fill="none" stroke="${C.brand}" stroke-width="7" stroke-linecap="round" stroke-dasharray="72 300" transform="rotate(${turn} 50 50)"/>
    <path d="M50 74V46" stroke="${C.brandInk}" stroke-width="5" stroke-linecap="round"/>
    <path d="M50 58C34 58 27 48 26 36C41 36 50 44 50 58Z" fill="${C.brand}" transform="rotate(${4 * sway} 50 58)"/>
    <path d="M50 50C65 50 73 39 74 26C59 27 50 35 50 50Z" fill="${C.good}" transform="rotate(${-4 * sway} 50 50)"/>`,
  )
}

export function loaderGif() {
  const gif = gifenc.GIFEncoder()
  const drawn = Array.from({ length: frames }, (_, n) => {
    const image = new Resvg(frame(n), { fitTo: { mode: 'width', value: size } }).render()
    return new Uint8Array(image.pixels)
  })
  // The first frame can speak for the others because they use the same colours and differ just in
  // their angles.
  const palette = gifenc.quantize(drawn[0]!, 8)
  for (const pixels of drawn) {
    gif.writeFrame(gifenc.applyPalette(pixels, palette), size, size, { palette, delay: 90 })
  }
  gif.finish()
  return gif.bytes()
}
