import { call } from '@/backend'
import { keysAlone } from '@/features/staff/propertyKeys'
import { useSaving } from '@/ui/useSaving'
import type { CropPropertyRecord, PropertyBlock } from '../backend'

/** Saves one block of a set in place of the stored one. */
export function useBlock(
  set: CropPropertyRecord,
  written: () => PropertyBlock,
  done: (block: PropertyBlock) => void,
  success?: string,
) {
  return useSaving({
    async send() {
      const block = written()
      await call('updateCropVarietyProprtiesBySeasonAgeZone', block, { ...keysAlone(set), _id: set._id })
      return block
    },
    success,
    done,
  })
}
