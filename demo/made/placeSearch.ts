/*
 * Answers a search for places with a GeoJSON collection, matching the words anywhere in the
 * displayed name. The boolean tells the caller whether the address was handled here.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { places } from '../world'

/**
 * The words must come in lower case, since only the names are lowered here.
 */
const found = (words: string) =>
  Object.values(places)
    .map(({ city, geoCode, latitude, longnitude }) => ({
      type: 'Feature',
      properties: { display_name: `${city}, ${geoCode.district}, ${geoCode.state} ${geoCode.zipcode}` },
      geometry: { type: 'Point', coordinates: [longnitude, latitude] },
    }))
    .filter(({ properties }) => properties.display_name.toLowerCase().includes(words))

/** Finds the places of the farms by their names, in the format GeoJSON. */
export function servePlaceSearch(request: IncomingMessage, response: ServerResponse, address: string): boolean {
  if (address !== '/place-search') return false
  const words = new URL(request.url ?? '', 'http://localhost').searchParams.get('q')?.trim().toLowerCase()
  // A blank query is caught here, because an empty text is included in every name.
  response
    .writeHead(200, { 'content-type': 'application/geo+json', 'access-control-allow-origin': '*' })
    .end(JSON.stringify({ type: 'FeatureCollection', features: words ? found(words) : [] }))
  return true
}
