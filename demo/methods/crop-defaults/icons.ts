/*
 * Keeps the icons of crops and growth stages that staff manage. Both lists are open to anybody
 * signed in and carry the translated texts along, while the three writes need the same right. A
 * stage starts as a bare name and gets its picture in a later edit; pictures of stages and crops
 * pass the same check against the own store.
 */
import type { CropSettingsMethods } from '../../../src/features/staff/crop-defaults/backend'
import { STAGE } from '../../../src/features/staff/crop-defaults/icons/stageNames'
import type { Caller } from '../../protocol/caller'
import { storedFile } from '../../uploads/store'
import { cropIcons, cropKind, cropKinds, cropTexts, iconOf, stageIcons, stageTexts } from '../../world'
import type { Handlers } from '../handlers'

type Methods = 'getStageList' | 'storeCropStageDetail' | 'editStageDetail' | 'getCropConfigList' | 'storeCropIconDetail'

/**
 * The address must lead to a stored file with content: a missing file and an empty one are both
 * refused.
 */
const ownPicture = (caller: Caller, address: unknown) =>
  storedFile(String(address))?.length ? String(address) : caller.fail(400, 'upload_failed')

export const frameworkIcons: Handlers<Pick<CropSettingsMethods, Methods>> = {
  getStageList() {
    this.signedIn()
    return {
      stages: stageIcons.all().map(({ _id, picture }) => ({ stageName: _id, stageIconPath: picture })),
      updatedLocale: stageTexts(),
    }
  },
  storeCropStageDetail({ stageName }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    const name = String(stageName ?? '').trim()
    // The name becomes part of a key, so white space inside is refused as well: 'Bud burst' fails,
    // 'BUD_BURST' passes.
    if (!name || /\s/.test(name)) this.fail(400, 'Please check the entries')
    // Without this check a second stage of the same name would meet the row that is there, and its
    // picture.
    if (stageIcons.get(STAGE + name)) this.fail(409, 'This stage exists already.')
    stageIcons.insert({ _id: STAGE + name })
  },
  editStageDetail({ stageName, stageIconPath }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // Checked before the stage is looked up, so a bad picture gives 400 even for an unknown stage.
    const picture = ownPicture(this, stageIconPath)
    // An update that finds no row gives a false value, which is how an unknown stage is noticed.
    if (!stageIcons.update(STAGE + stageName, { picture })) this.fail(404, 'Unknown stage')
  },

  getCropConfigList() {
    this.signedIn()
    const cropConfigList = cropKinds.all().map(({ identifier }) => {
      const iconUrl = iconOf(identifier)
      // A crop without an icon has no iconUrl at all, rather than an empty one.
      return { cropIdentifier: identifier, ...(iconUrl && { iconUrl }) }
    })
    return { cropConfigList, updatedLocale: cropTexts() }
  },
  storeCropIconDetail({ cropIdentifier, iconUrl }) {
    this.need('ADD_CROP_V2_INFO_MGMT')
    // The identifier of the known crop is used as the key, so no icon is stored for a crop that
    // does not exist.
    const _id = cropKind(cropIdentifier)?.identifier ?? this.fail(404, 'Unknown crop')
    cropIcons.insert({ _id, picture: ownPicture(this, iconUrl) })
  },
}
