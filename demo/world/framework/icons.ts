/*
 * Keeps the pictures of crops and growth stages, together with the texts that name the stages.
 * Stage pictures and texts build their keys in the same way from the stage names of all crops, so
 * a picture and its name can be matched.
 */
import { STAGE } from '../../../src/features/staff/crop-defaults/icons/stageNames'
import { cropNameTexts } from '../crops/cropNames'
import { cropKinds } from '../crops/crops'
import { stageKey } from '../crops/cropTexts'
import { stagesOf } from '../crops/stages'
import { Table } from '../table'

interface PictureRow {
  _id: string
  picture?: string
}

/**
 * Gets no row, so that iconOf has a crop for which it returns undefined.
 */
const WITHOUT_ICON = 'KIRVO_CROP_POTATO'

export const cropIcons = new Table<PictureRow>('cropIcons', () =>
  cropKinds
    .find(({ identifier }) => identifier !== WITHOUT_ICON)
    .map(({ identifier: _id }) => ({ _id, picture: `/crop-icons/${_id.replace('KIRVO_CROP_', '')}.png` })),
)
export const iconOf = (cropIdentifier: string) => cropIcons.get(cropIdentifier)?.picture

/**
 * Crops share stages; the set leaves each name once.
 */
const stageNames = () => [
  ...new Set(cropKinds.all().flatMap(({ identifier }) => stagesOf(identifier).map(({ stageName }) => stageName))),
]

/** Growth stages by their identifiers. */
export const stageIcons = new Table<PictureRow>('stageIcons', () =>
  stageNames()
    .sort()
    .map((name) => ({ _id: STAGE + stageKey(name), picture: `/bucket/stage-image/${stageKey(name)}` })),
)

export function stageTexts() {
  const names = stageNames().map((name): [string, string] => [STAGE + stageKey(name), name])
  return [{ _id: 'en', lang: Object.fromEntries(names) }, ...cropNameTexts(names)]
}

/** Where the picture is that staff have put in place of one in the public bucket, as "crop-image/KIRVO_CROP_GRAPE". */
export function pictureOfStaff(path: string) {
  const [folder, name = ''] = path.split('/')
  // Any folder but crop-image is looked up as a stage.
  const row = folder === 'crop-image' ? cropIcons.get(name) : stageIcons.get(STAGE + name)
  const address = row?.picture ?? ''
  // Uploads need an absolute address, or URL throws. The initial pictures lie elsewhere and give
  // undefined, as does a missing row.
  return address.includes('/uploads/') ? new URL(address).pathname : undefined
}
