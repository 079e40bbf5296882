import { call } from '@/backend'
import { useSaving } from '@/ui/useSaving'
import type { CropPropertyRecord, PropertyBlock, PropertySelector } from '../backend'

/** Saves one block of a set in place of the stored one. */
export function useBlock(of: PropertySelector, written: () => PropertyBlock, done: () => void, success?: string) {
  return useSaving({
    send: () => call('updateCropVarietyProprtiesBySeasonAgeZone', written(), of),
    success,
    done,
  })
}

/** The ids under which the record itself is stored. */
export const ownSelector = ({
  cropIdentifier,
  varietyIdentifier,
  seasonId,
  ageId,
  climaticZoneId,
  _id,
}: CropPropertyRecord): PropertySelector => ({
  cropIdentifier,
  varietyIdentifier,
  seasonId,
  ageId,
  climaticZoneId,
  _id,
})
