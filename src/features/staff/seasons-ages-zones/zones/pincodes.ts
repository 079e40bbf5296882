/** Postal codes as typed, with commas between them. Where nothing stands between two commas, there is none. */
const entries = (typed: string) => typed.split(',').filter((entry) => entry !== '')

export const pincodesFrom = (typed: string) => entries(typed).map((entry) => entry.trim())

/** The last one that can't be a postal code, as typed: all of it where there is none. */
export function wrongPincode(typed: string) {
  const found = entries(typed)
  return found.length ? found.findLast((entry) => entry.trim().length < 6 || Number.isNaN(Number(entry))) : typed
}
