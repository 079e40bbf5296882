/** What is wrong with a typed interval: it is a whole number above 0. */
export function faultOfInterval(typed: string): string | undefined {
  const interval = Number(typed)
  if (interval <= 0) return 'Please enter a valid number greater than 0.'
  return Number.isInteger(interval) ? undefined : 'Enter a whole number value greater than or equal to 0.'
}
