import { call, needed, RemoteError } from '@/backend'
import { b64toBlob, estimatedImageSizeKb, SignedUploadService } from '@/backend/uploads'
import { NOT_SENT } from '@/errors'
import { now } from '@/format'
import { idInContext } from '@/session'

const MOST_KB = 100

const asDataUrl = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(String(reader.result))
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

/** Rejects for what the browser can't draw under its type, as an SVG that calls itself a JPEG. */
async function tryToDraw(picture: Blob) {
  const image = new Image()
  image.src = URL.createObjectURL(picture)
  try {
    await image.decode()
  } finally {
    URL.revokeObjectURL(image.src)
  }
}

/** Stores a file as the customer's logo; `preview` is told what will be seen. */
export async function storeLogo(file: Blob, preview: (address: string) => void) {
  const owner = idInContext.value
  let imageUrl: string
  try {
    const address = await asDataUrl(file)
    if (estimatedImageSizeKb(address.length) > MOST_KB)
      throw new RemoteError(413, 'page_profile_account_settings_your_company_logo_upload_file_size_error_label')
    const picture = b64toBlob(address, 'image/jpeg')
    await tryToDraw(picture)
    preview(address)
    imageUrl = await needed(new SignedUploadService('coBrandingLogoPicsUploadS3').send(picture))
  } catch (error) {
    if (error instanceof RemoteError && (error.silent || error.error === 413)) throw error
    throw new RemoteError('upload', 'page_profile_account_settings_your_company_logo_upload_error_label')
  }
  // The backend takes it for the customer of the moment, and a picture may take minutes.
  if (idInContext.value && idInContext.value !== owner) throw new RemoteError(NOT_SENT, 'another_customer_was_chosen')
  await call('updateCompanyLogoForCoBranding', { imageUrl, uploadedOn: now() })
}
