export const HOME = '/information-management/crop-v2'

const path = (...parts: string[]) => [HOME, ...parts.map(encodeURIComponent)].join('/')

export const cropAddress = (crop: string) => path('crop', crop)
export const varietyAddress = (crop: string, variety: string) => path('crop', crop, 'variety', variety)
export const setAddress = (id: unknown) => path('varietyProperties', String(id))
