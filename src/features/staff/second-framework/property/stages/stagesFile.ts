import type { PropertySetRecord } from '../../backend'
import { workbook } from '../../sheets/workbook'

/** The growth stages of one set of properties, which the job carries along as it is stored. */
export const stagesFile = workbook<{ propertyId: string }, { set: PropertySetRecord }>({
  actions: ['GROWTH_STAGES_UPDATE'],
  job: ({ propertyId, set: { _id, ...stored } }) => ({
    ...stored,
    propertyId: _id,
    type: 'CROP_V2_GDD_CONFIGURATION',
    action: 'GROWTH_STAGES_UPDATE',
    subject: { propertyId },
  }),
})
