import { loadCode } from '@/limits'
export const professions = ['Student', 'Professor', 'Farmer', 'Other']

export const crops = [
  ...['Tomato', 'Chilli', 'Brinjal', 'Cucumber', 'Bitter gourd', 'Bottle gourd', 'Ivy gourd', 'Onion', 'Cowpea'],
  ...['Cabbage', 'Cauliflower', 'Flat bean', 'Ladyfinger', 'Corn', 'Capsicum', 'Potato', 'Squash', 'Custard apple'],
  ...['Lemon', 'Cucurbit', 'Banana', 'Guava', 'Papaya', 'Drumstick', 'Dragon fruit', 'Dates'],
  ...['Jujube fruit (Apple ber)', 'Rose'],
]

/** Towns of India, the largest first, after GeoNames (geonames.org, CC BY 4.0). Some share a name. */
export const loadCities = async () => (await loadCode(() => import('./cities.txt?raw'))).default.trim().split('\n')
