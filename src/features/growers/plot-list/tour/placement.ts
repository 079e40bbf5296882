import type { CSSProperties } from 'vue'

const GAP = 16
const BAR = 60

interface Size {
  width: number
  height: number
}

/** Where the card goes: below what it explains, or above it where the window ends; within the window's sides. */
export function placeBeside(
  { left, top, right, bottom }: Pick<DOMRect, 'left' | 'top' | 'right' | 'bottom'>,
  card: Size,
  window: Size,
): CSSProperties {
  const across =
    left + card.width + GAP <= window.width
      ? { left: `${left}px` }
      : { right: `${Math.max(window.width - right, 0)}px` }
  const down =
    bottom + card.height + GAP <= window.height - BAR
      ? { top: `${bottom + GAP}px` }
      : { bottom: `${window.height - top + GAP}px` }
  return { ...across, ...down }
}
