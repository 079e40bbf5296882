/** Postal codes as typed, with commas between them. Where nothing stands between two commas, there is none. */
const entries = (typed: string) => typed.split(',').filter((entry) => entry !== '')

export const pincodesFrom = (typed: string) => entries(typed).map((entry) => entry.trim())

/** The last one that can't be a postal code, as typed. */
export const wrongPincode = (typed: string) =>
  entries(typed).findLast((entry) => entry.trim().length < 6 || Number.isNaN(Number(entry)))
