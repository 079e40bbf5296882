const POINTS = 'N NNE NE ENE E ESE SE SSE S SSW SW WSW W WNW NW NNW'.split(' ')

/** Degrees clockwise from north of a compass code; nothing for other codes. */
export function degreesOf(code?: string): number | undefined {
  const at = POINTS.indexOf(code ?? '')
  return at < 0 ? undefined : at * 22.5
}

/** The codes that a small dial has room for. */
export const PRINCIPAL_POINTS = POINTS.filter((code) => code.length < 3)
