import { fetchFile } from '@/limits'
import { t } from '@/texts'
import { pickFile } from './files'
import { isPhone } from './platform'
import { shrinkPhoto } from './shrinkPhoto'

interface Wish {
  quality?: number
  /** No new photo: for what exists already, like a logo. */
  fromLibrary?: boolean
}

/** A photo just taken or from the library; nothing when the user thinks better of it. */
export async function pickPhoto({ quality = 80, fromLibrary = false }: Wish = {}): Promise<File | undefined> {
  if (!isPhone) {
    const file = await pickFile('image/*')
    return file && !fromLibrary ? shrinkPhoto(file, quality) : file
  }
  const { Camera, CameraResultType, CameraSource } = await import('@capacitor/camera')
  const photo = await Camera.getPhoto({
    resultType: CameraResultType.Uri,
    source: fromLibrary ? CameraSource.Photos : CameraSource.Prompt,
    quality,
    correctOrientation: true,
    promptLabelHeader: t('photo_add'),
    promptLabelPhoto: t('photo_from_library'),
    promptLabelPicture: t('photo_take'),
    promptLabelCancel: t('btn_cancel'),
  }).catch((error: Error) => {
    if (/cancel/i.test(error.message)) return undefined
    throw error
  })
  if (!photo?.webPath) return undefined
  const content = await (await fetchFile(photo.webPath)).blob()
  return new File([content], `photo.${photo.format}`, { type: content.type || `image/${photo.format}` })
}
