import type { MoistureBand } from '../backend'

/** Soil that holds 0 to 100 % of its water, in ten steps. */
export const newBands = (): MoistureBand[] =>
  Array.from({ length: 10 }, (_, at) => ({
    min: at * 10,
    max: at < 9 ? Number(`${at || ''}9.99`) : 'ABOVE',
    contribution: 0,
  }))

export const rangeOf = ({ min, max }: MoistureBand) => `${min} - ${max}`
