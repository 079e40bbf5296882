import { call } from '@/backend'
import { useSaving } from '@/ui/useSaving'
import type { CropPropertyRecord, PropertyBlock } from '../backend'
import { keysAlone } from './address'

/** Saves one block of a set in place of the stored one. */
export function useBlock(set: CropPropertyRecord, written: () => PropertyBlock, done: () => void, success?: string) {
  return useSaving({
    send: () => call('updateCropVarietyProprtiesBySeasonAgeZone', written(), { ...keysAlone(set), _id: set._id }),
    success,
    done,
  })
}
