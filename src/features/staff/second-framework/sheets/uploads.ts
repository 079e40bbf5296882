/*
 * Defines two workbook uploads: one for a crop with its entries, one for a further variety of a
 * given crop. Both put the two identifiers into the job's subject, which ends up in uploadInfo.
 */
import { call, needed, type CropV2Flag } from '@/backend'
import type { ParseAction } from '../backend'
import { IdentifierRefusal } from './IdentifierRefusal'
import { workbook } from './workbook'

interface Variety {
  cropIdentifier: string
  varietyIdentifier: string
}

/**
 * Throws with the backend's reason unless it says to proceed; a missing reason becomes an empty
 * text. The flag is spread, so that without it the call has one argument fewer.
 */
async function expectNew(variety: Variety, ...isAddition: [true?]) {
  const { proceed, reason = '' } = await needed(call('checkCropVarietyExistenceInV1', variety, ...isAddition))
  if (!proceed) throw new IdentifierRefusal(reason)
}

export type CropEntries = Variety & Record<CropV2Flag, boolean> & { action: ParseAction }

/** A new crop with its first variety, or an edit that is not asked about. */
export const cropFile = workbook<object, CropEntries>({
  actions: ['ADD_NEW_CROP', 'EDIT_CROP'],
  job: ({ action, ...properties }) => {
    const { cropIdentifier, varietyIdentifier } = properties
    return {
      ...properties,
      type: 'CROP_V2_VARIETY_CONFIGURATION',
      action,
      subject: { cropIdentifier, varietyIdentifier },
    }
  },
  // For EDIT_CROP this gives false without a call, so a crop that exists already is not refused
  // for existing.
  prepare: async ({ action, cropIdentifier, varietyIdentifier }) =>
    action === 'ADD_NEW_CROP' && expectNew({ cropIdentifier, varietyIdentifier }),
})

export const varietyFile = workbook<{ cropIdentifier: string }, { varietyIdentifier: string }>({
  actions: ['VARIETY_ADDITION'],
  job: ({ varietyIdentifier, cropIdentifier }) => ({
    varietyIdentifier,
    type: 'CROP_V2_VARIETY_CONFIGURATION',
    action: 'VARIETY_ADDITION',
    subject: { varietyIdentifier, cropIdentifier },
  }),
  prepare: ({ cropIdentifier, varietyIdentifier }) => expectNew({ cropIdentifier, varietyIdentifier }, true),
})
