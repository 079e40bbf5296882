/** Longest side in pixels: enough for spots on a leaf. */
const LONGEST = 2000

/** The same photo, upright, in fewer bytes. What the browser can't read stays as it is. */
export async function shrinkPhoto(photo: File, quality: number): Promise<File> {
  const picture = photo.type !== 'image/gif' && (await createImageBitmap(photo).catch(() => undefined))
  if (!picture) return photo
  const scale = Math.min(1, LONGEST / Math.max(picture.width, picture.height))
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(picture.width * scale)
  canvas.height = Math.round(picture.height * scale)
  const pen = canvas.getContext('2d')!
  pen.fillStyle = 'white'
  pen.fillRect(0, 0, canvas.width, canvas.height)
  pen.drawImage(picture, 0, 0, canvas.width, canvas.height)
  picture.close()
  const small = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality / 100))
  if (!small || small.size >= photo.size) return photo
  return new File([small], photo.name.replace(/(\.\w+)?$/, '.jpeg'), { type: small.type })
}
