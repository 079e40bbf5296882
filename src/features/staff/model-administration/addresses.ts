import { pathTo } from '@/format/addresses'

export const HOME = '/information-management/disease-pest-v2'

export const modelPage = (pestIdentifier: string) => pathTo`${HOME}/disease-pest-models/pest/${pestIdentifier}`

/** The chemicals recommended for a model: in general, or for single customers. */
export const sprayPage = (pestIdentifier: string, forCustomers = false) =>
  pathTo`${HOME}/spray-upload/${pestIdentifier}?customer=${forCustomers}`
