/**
 * Types the part of the gifenc package that the loader animation calls: quantize picks a palette,
 * applyPalette turns RGBA bytes into palette indexes, and an encoder gathers frames until finish,
 * after which bytes gives the file.
 */
declare module 'gifenc' {
  type Palette = number[][]
  interface Encoder {
    writeFrame(
      index: Uint8Array,
      width: number,
      height: number,
      options: { palette: Palette; delay: number; transparent?: boolean; transparentIndex?: number; dispose?: number },
    ): void
    finish(): void
    bytes(): Uint8Array
  }
  const gifenc: {
    GIFEncoder(): Encoder
    quantize(rgba: Uint8Array, colours: number, options?: { format?: 'rgb565' | 'rgba4444' | 'rgb444' }): Palette
    applyPalette(rgba: Uint8Array, palette: Palette, format?: 'rgb565' | 'rgba4444' | 'rgb444'): Uint8Array
  }
  export default gifenc
}
