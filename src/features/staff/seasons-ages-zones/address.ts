const HOME = '/information-management/crops'

/** What leads from a crop to the properties of one of its ages, as far as one has come. */
const path = (...parts: string[]) => [HOME, ...parts.map(encodeURIComponent)].join('/')

export const varietyAddress = (crop: string, variety: string) => path(crop, variety)
export const seasonsAddress = (crop: string, variety: string) => path(crop, variety, 'seasons')
export const agesAddress = (crop: string, variety: string, season: string) =>
  path(crop, variety, 'season', season, 'ages')
export const ageAddress = (crop: string, variety: string, season: string, age: string) =>
  path(crop, variety, 'season', season, 'age', age)
