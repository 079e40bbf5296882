import { pathTo } from '@/format'

/** What leads from a crop to the properties of one of its ages, as far as one has come. */
export const varietyAddress = (crop: string, variety: string) =>
  pathTo`/information-management/crops/${crop}/${variety}`
export const seasonsAddress = (crop: string, variety: string) => `${varietyAddress(crop, variety)}/seasons`
export const agesAddress = (crop: string, variety: string, season: string) =>
  pathTo`${varietyAddress(crop, variety)}/season/${season}/ages`
export const ageAddress = (crop: string, variety: string, season: string, age: string) =>
  pathTo`${varietyAddress(crop, variety)}/season/${season}/age/${age}`
