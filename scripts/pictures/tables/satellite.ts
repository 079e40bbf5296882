/*
 * Draws farmland from above as SVG text and files two pictures of it under their addresses. A grid
 * is laid cell by cell over brown ground, and its points are shifted by a fixed sine, so a rerun
 * gives the same picture.
 */
import { dot, path, rect, stroke } from '../shapes'
import { at, C, lineBody, strokes, svg, type Pictures } from '../svg'

const greens = ['#7fae5a', '#5f9a4a', '#94b867', '#4f8a45', '#a8bf74', '#c6b98a', '#6fa552', '#87b35f']

/** Fields as one sees them from above: a crooked chessboard with rows, paths between and trees along them. */
function fields(across: number, down: number, size: number) {
  const corner = (x: number, y: number) => {
    // The shift depends on the point alone, so neighbouring fields agree on a shared corner.
    // Corner (1, 0) at size 160 becomes 179.3 -19.3.
    const bend = Math.sin(x * 2.1 + y * 3.7) * 0.14
    return `${((x + bend) * size).toFixed(1)} ${((y - bend) * size).toFixed(1)}`
  }
  let body = rect(0, 0, across * size, down * size, 0, '#b59e74')
  // Starts at -1 and runs through `down`: the extra fields cover the picture's edges, where bent
  // corners would bare the ground.
  for (let y = -1; y <= down; y++)
    for (let x = -1; x <= across; x++) {
      const colour = greens[Math.abs(x * 5 + y * 3 + 8) % greens.length]!
      const ring = `M${corner(x, y)}L${corner(x + 1, y)}L${corner(x + 1, y + 1)}L${corner(x, y + 1)}Z`
      const rows = Array.from({ length: 7 }, (_, row) => {
        const part = (row + 1) / 8
        // For odd negative sums the remainder is -1, which also counts as true, so the chessboard
        // carries on past zero.
        return (x + y) % 2
          ? `M${corner(x + part, y)}L${corner(x + part, y + 1)}`
          : `M${corner(x, y + part)}L${corner(x + 1, y + part)}`
      }).join('')
      body += path(ring, colour, ' stroke="#b59e74" stroke-width="5"') + stroke(rows, '#00000014', 3)
      if ((x * 3 + y) % 4 === 0)
        body +=
          dot((x + 0.02) * size, (y + 0.5) * size, 7, '#3c7a38') +
          dot((x + 0.03) * size, (y + 0.66) * size, 5, '#48883f')
    }
  return body
}

/** The view from above, before and while one has pictures of one's own. */
export const satellite: Pictures = {
  '/satellite-demo-images/satellite-demo-bg.png': svg(640, 1120, fields(4, 7, 160)),
  '/satellite-imagery-empty.png': svg(
    320,
    320,
    fields(3, 3, 107) +
      dot(160, 160, 74, '#ffffffe6') +
      at(112, 112, 4, strokes(C.brandInk, lineBody('satellite'), 1.5)),
  ),
}
