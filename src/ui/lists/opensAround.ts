/**
 * Whether a click on a whole row or card opens it. What stands in it can be used, and its words be marked: the first
 * click of a mouse on a value may be half of a double one.
 */
export function opensAround(event: MouseEvent) {
  const target = event.target as Element
  const marks = (event as Partial<PointerEvent>).pointerType === 'mouse' && target.closest('code, dd, p')
  return !marks && !target.closest('a, button, input, select, label') && !getSelection()?.toString()
}
