export const HOME = '/information-management/disease-pest-v2'

export const modelPage = (pestIdentifier: string) =>
  `${HOME}/disease-pest-models/pest/${encodeURIComponent(pestIdentifier)}`

/** The chemicals recommended for a model: in general, or for single customers. */
export const sprayPage = (pestIdentifier: string, forCustomers = false) =>
  `${HOME}/spray-upload/${encodeURIComponent(pestIdentifier)}?customer=${forCustomers}`
