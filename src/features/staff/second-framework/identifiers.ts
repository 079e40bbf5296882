/**
 * Accepts upper-case letters and digits in groups joined by underscores; varieties may also use
 * hyphens.
 */
const CROP = /^[A-Z0-9]+(?:_[A-Z0-9]+)*$/
const VARIETY = /^(?!.*(_{2,}|-{2,}))[A-Z0-9]+(?:[_-]+[A-Z0-9]+)*$/

export const isCropIdentifier = (typed: unknown) => CROP.test(String(typed))
export const isVarietyIdentifier = (typed: unknown) => VARIETY.test(String(typed))
