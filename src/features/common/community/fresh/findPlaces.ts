/*
 * Asks the place search service named in the settings for the given words and turns its answer
 * into named points. A failed response becomes a `RemoteError` with its status, and an answer
 * without features gives an empty list.
 */
import { RemoteError, settings } from '@/backend'
import { fetchFile } from '@/limits'
import type { Point } from '@/phone'

export interface FoundPlace {
  name: string
  point: Point
}

interface Answer {
  features?: {
    properties?: { display_name?: string }
    /** Longitude first. */
    geometry?: { coordinates?: [number, number] }
  }[]
}

/** Places whose name or address fits the words. */
export async function findPlaces(words: string): Promise<FoundPlace[]> {
  const address = new URL(settings.placeSearch!, location.href)
  address.searchParams.set('q', words)
  const answer = await fetchFile(address)
  if (!answer.ok) throw new RemoteError(answer.status)
  const { features = [] } = (await answer.json()) as Answer
  return features.flatMap(({ properties, geometry }) => {
    const [lng, lat] = geometry?.coordinates ?? []
    const name = properties?.display_name
    // Without a geometry both numbers are undefined, which isn't finite, so the place is dropped.
    // A latitude of 0 passes, which a plain truth test would lose.
    return name && Number.isFinite(lat) && Number.isFinite(lng) ? [{ name, point: { lat: lat!, lng: lng! } }] : []
  })
}
