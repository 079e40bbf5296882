/*
 * Judges a typed age range.
 */
import type { AgeRange } from '../backend'

/**
 * Blank input is caught first, because `Number('')` is 0. `Number` also refuses `12a`, which
 * `parseInt` would read as 12.
 */
const isNumber = (value: string | number | undefined) => !!String(value ?? '').trim() && !Number.isNaN(Number(value))
const years = (value: string | number | undefined) => Number.parseInt(String(value), 10)

/** Whole years count: from 5 to 5.5 is no range. */
export const isAgeRange = ({ min, max, noUpperCap }: AgeRange) =>
  isNumber(min) && (!!noUpperCap || (isNumber(max) && years(min) < years(max)))
