/*
 * Holds sample places in India with their position, address and climate, and derives the climatic
 * zones from them. A zone gathers its pincodes from the places that name its id, so a place joins
 * its zone without a second list to keep in step. The lookups at the end go from a zipcode to its
 * zone or its place, compare whole strings, and give undefined when nothing matches.
 */
import type { PlotRecord } from '../../../src/backend/records'
import type { AgroClimaticZoneRecord } from '../../../src/features/staff/seasons-ages-zones/backend'
import { Table } from '../table'

export interface Place {
  latitude: number
  longnitude: number
  elevation: number
  geoCode: NonNullable<PlotRecord['geoCode']>
  city: string
  climaticZone: string
  climate: {
    /** Mean temperature (°C) of January and of May. */
    winter: number
    summer: number
    /** °C from the coolest to the warmest of a clear day. */
    swing: number
    /** °C by which a clear night stays away from dew. */
    dryness: number
  }
}

/**
 * Elevation is given once but stored twice, on the place and inside its geoCode, so that the two
 * cannot differ.
 */
const place = (
  city: string,
  [latitude, longnitude, elevation]: [number, number, number],
  [zipcode, district, state]: [string, string, string],
  climaticZone: string,
  climate: Place['climate'],
): Place => ({
  city,
  latitude,
  longnitude,
  elevation,
  geoCode: { zipcode, district, state, country: 'India', elevation },
  climaticZone,
  climate,
})

/**
 * With `satisfies` each entry is checked against Place while the keys stay literal; a plain Record
 * annotation would turn PlaceName into string.
 */
export const places = {
  nashik: place(
    'Pimpalgaon Baswant',
    [20.17, 73.98, 584],
    ['422209', 'Nashik', 'Maharashtra'],
    'zone-western-plateau',
    {
      winter: 21,
      summer: 31,
      swing: 15,
      dryness: 1.5,
    },
  ),
  sangli: place('Tasgaon', [17.03, 74.6, 560], ['416312', 'Sangli', 'Maharashtra'], 'zone-western-plateau', {
    winter: 22,
    summer: 30,
    swing: 15,
    dryness: 1,
  }),
  baramati: place('Baramati', [18.15, 74.58, 550], ['413102', 'Pune', 'Maharashtra'], 'zone-western-plateau', {
    winter: 21.5,
    summer: 31,
    swing: 16,
    dryness: 2.5,
  }),
  ratnagiri: place('Ratnagiri', [16.99, 73.31, 45], ['415612', 'Ratnagiri', 'Maharashtra'], 'zone-west-coast', {
    winter: 25,
    summer: 30,
    swing: 10,
    dryness: 0.5,
  }),
  kotgarh: place('Kotgarh', [31.31, 77.47, 1950], ['172031', 'Shimla', 'Himachal Pradesh'], 'zone-western-himalaya', {
    winter: 6,
    summer: 21,
    swing: 9,
    dryness: 1,
  }),
} satisfies Record<string, Place>

export type PlaceName = keyof typeof places

/**
 * Places of other zones add an empty array and so vanish: 'zone-western-plateau' collects 422209,
 * 416312 and 413102. Inside the callback `climaticZone` is the place's field, not this function.
 */
const climaticZone = (_id: string, name: string): AgroClimaticZoneRecord => ({
  _id,
  name,
  country: 'India',
  pincodes: Object.values<Place>(places).flatMap(({ climaticZone, geoCode }) =>
    climaticZone === _id && geoCode.zipcode ? [geoCode.zipcode] : [],
  ),
})

export const climaticZones = new Table<AgroClimaticZoneRecord>('climaticZones', () => [
  climaticZone('zone-western-plateau', 'Western Plateau and Hills'),
  climaticZone('zone-west-coast', 'West Coast Plains and Ghats'),
  climaticZone('zone-western-himalaya', 'Western Himalayan Region'),
])

/**
 * The zipcode is tested first, so undefined or an empty one matches no zone.
 */
export const climaticZoneOf = (zipcode: string | undefined) =>
  climaticZones.find(({ pincodes = [] }) => !!zipcode && pincodes.includes(zipcode))[0]

export const placeByZipcode = (zipcode: string | undefined) =>
  Object.values(places).find((place) => place.geoCode.zipcode === zipcode)
