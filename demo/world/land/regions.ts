/*
 * Lists countries and the districts with their towns, and ties a district to one of the sample
 * places. The tie is the district's name alone, so a district without a place of that name has
 * none.
 */
import { places, type PlaceName } from './places'

/** Where growers can say they live. */
export const countries = [
  { countryName: 'India', isPinCodeApplicable: true },
  { countryName: 'Nepal', isPinCodeApplicable: false },
]

/**
 * Spell `district` exactly as in the geoCode of a place: 'Pune' leads to 'baramati', while
 * 'Chitwan' matches none and gives undefined.
 */
export const regions: { country: string; state: string; district: string; towns: string[] }[] = [
  {
    country: 'India',
    state: 'Maharashtra',
    district: 'Nashik',
    towns: ['Dindori', 'Niphad', 'Pimpalgaon Baswant', 'Sinnar'],
  },
  { country: 'India', state: 'Maharashtra', district: 'Pune', towns: ['Baramati', 'Indapur', 'Junnar'] },
  { country: 'India', state: 'Maharashtra', district: 'Ratnagiri', towns: ['Chiplun', 'Ratnagiri'] },
  { country: 'India', state: 'Maharashtra', district: 'Sangli', towns: ['Miraj', 'Tasgaon', 'Vita'] },
  { country: 'India', state: 'Himachal Pradesh', district: 'Shimla', towns: ['Kotgarh', 'Rohru', 'Theog'] },
  { country: 'Nepal', state: 'Bagmati', district: 'Chitwan', towns: ['Bharatpur', 'Ratnanagar'] },
]

/** The known place whose weather a district has. */
export const placeOfDistrict = (district: string | undefined) =>
  (Object.keys(places) as PlaceName[]).find((name) => places[name].geoCode.district === district)
