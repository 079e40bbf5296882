import type { LocaleDocument } from '@/texts'

/** N, P and K are contents; the key is a text of the second crop framework. */
export interface CropV2FertilizerRecord {
  key: string
  primarySource: 'N' | 'P' | 'K'
  N: number
  P: number
  K: number
}

export interface NutrientMethods {
  getCropV2Fertilizers(): { fertilizers?: CropV2FertilizerRecord[]; updatedLocale?: LocaleDocument[] }
  createNewCropV2Fertilizer(fertilizer: CropV2FertilizerRecord): unknown
}

declare module '@/backend/call' {
  interface RemoteMethods extends NutrientMethods {}
}
