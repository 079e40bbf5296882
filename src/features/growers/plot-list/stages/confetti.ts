/**
 * Draws a burst of confetti on a canvas. `burst` picks the random traits once, and `drawAt`
 * derives a whole frame from them and the time, so the same pieces must be passed for every frame
 * or they would jump about. Clearing between frames is left to the caller.
 */
export const WIDTH = 280
export const HEIGHT = 230
/** ms */
export const DURATION = 1850

const COLORS = ['#1ba26f', '#37b759', '#ffd36b', '#ffa000', '#469ae3', '#e34646']

interface Piece {
  angle: number
  reach: number
  size: number
  spin: number
  color: string
  shape: 'streak' | 'star' | 'dot'
}

export const burst = (count = 46): Piece[] =>
  Array.from({ length: count }, (_, n) => ({
    angle: (n / count) * Math.PI * 2 + Math.random() * 0.3,
    reach: 60 + Math.random() * 75,
    size: 4 + Math.random() * 5,
    spin: (Math.random() - 0.5) * 9,
    color: COLORS[n % COLORS.length]!,
    shape: (['streak', 'star', 'dot'] as const)[n % 3]!,
  }))

function trace(pen: CanvasRenderingContext2D, { shape, size }: Piece) {
  pen.beginPath()
  if (shape === 'dot') pen.arc(0, 0, size / 2, 0, Math.PI * 2)
  else if (shape === 'streak') pen.roundRect(-size * 1.4, -1.5, size * 2.8, 3, 1.5)
  else
    for (let corner = 0; corner < 10; corner++) {
      // Ten corners alternate between the outer and the inner radius, which gives a star of five
      // points.
      const radius = corner % 2 ? size / 2.4 : size
      const turn = (corner * Math.PI) / 5
      pen.lineTo(Math.cos(turn) * radius, Math.sin(turn) * radius)
    }
  pen.fill()
}

/** `time` runs from 0 to 1: quickly out, then falling and fading. */
export function drawAt(pen: CanvasRenderingContext2D, pieces: readonly Piece[], time: number) {
  // Halfway through, a piece has already covered 1 - 0.5³ = 0.875 of its reach.
  const out = 1 - (1 - time) ** 3
  for (const piece of pieces) {
    // Without save and restore each piece's shift and turn would add to those of the one before.
    pen.save()
    // Fully opaque until 0.5, then fading evenly: 0.5 at time 0.75 and 0 at the end.
    pen.globalAlpha = Math.min(1, (1 - time) * 2)
    pen.fillStyle = piece.color
    pen.translate(
      WIDTH / 2 + Math.cos(piece.angle) * piece.reach * out,
      HEIGHT / 2 + Math.sin(piece.angle) * piece.reach * out + 40 * time ** 2,
    )
    pen.rotate(piece.angle + piece.spin * time)
    trace(pen, piece)
    pen.restore()
  }
}
