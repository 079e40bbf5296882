/** Whether a click on a whole row or card opens it: what stands in it can be used, and its words be marked. */
export const opensAround = ({ target }: MouseEvent) =>
  !(target as Element).closest('a, button, input, select, label') && !getSelection()?.toString()
