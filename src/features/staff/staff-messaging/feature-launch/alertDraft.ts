import { isSafeAddress } from '@/format'
import type { FeaturePromptData } from './backend'

/** A picture of the form: a data URL when it was picked anew, else the address under which it is stored. */
export interface PictureDraft {
  image?: string
  isNewImage?: boolean
}

export type DetailDraft = PictureDraft & { isClickable?: boolean; link?: string }

/** What the form holds. */
export type AlertDraft = Omit<FeaturePromptData, 'bannerImage' | 'images' | 'expiryDate'> & {
  cropMode: NonNullable<FeaturePromptData['cropMode']>
  banner: PictureDraft
  images: DetailDraft[]
  expiryDate: Date | null
}

export const MOST_PICTURES = 6

const stored = (image?: string) => (isSafeAddress(image) ? image : undefined)

export const draftOf = ({ bannerImage, images = [], ...rest }: FeaturePromptData = {}): AlertDraft => ({
  ...rest,
  cropMode: rest.cropMode ?? 'ALL_CROPS',
  expiryDate: rest.expiryDate ?? null,
  banner: { image: stored(bannerImage) },
  images: images.map((picture) => ({ ...picture, image: stored(picture.image) })),
})

/** The record to store, once all pictures are. What was chosen for another mode stays at home. */
export function promptDataOf(draft: AlertDraft): FeaturePromptData {
  const { cropMode, customerMode, customerTypes, customerCsvData, crops } = draft
  return {
    updateName: draft.updateName,
    bannerTitle: draft.bannerTitle,
    bannerImage: draft.banner.image,
    images: draft.images.map(({ image, isClickable, link }) => ({
      ...(isClickable !== undefined && { isClickable }),
      ...(link !== undefined && { link }),
      image,
    })),
    expiryDate: draft.expiryDate ?? undefined,
    cropMode,
    customerCategories: draft.customerCategories,
    entitlements: draft.entitlements,
    ...(cropMode === 'SPECIFIC_CROPS' && { crops }),
    ...(customerMode && { customerMode }),
    ...(customerMode === 'CUSTOMER_TYPE' && { customerTypes }),
    ...(customerMode === 'CUSTOMER_CSV' && { customerCsvData }),
  }
}

/** Exchanges a picture with its neighbour. */
export function move<T>(list: readonly T[], from: number, isDown: boolean): T[] {
  const moved = [...list]
  const [taken] = moved.splice(from, 1)
  if (taken !== undefined) moved.splice(from + (isDown ? 1 : -1), 0, taken)
  return moved
}
