import { onScopeDispose, ref } from 'vue'
import { RemoteError, type StoredFile } from '@/backend'
import { EndpointUpload } from '@/backend/uploads'
import { createToast } from '@/notices'
import type { ModelImage } from '../backend'

const MOST = 5
/** Bytes. */
const TOO_LARGE = 100_000
export const PICTURE_TYPES = 'image/jpg, image/jpeg, image/svg+xml, image/png'

/** A picture of a model: one that the backend has, or a file with the end of its name there. */
export interface Picture {
  url: string
  file?: File
  ending?: string
  /** Where the file was stored, and under which name. */
  stored?: { name: string; url: string }
}

const baseOf = (pestIdentifier: string) => `${pestIdentifier.replaceAll('_', '-').toLowerCase()}-image-`

/** The lowest number that no other picture has under the same extension. */
export function endingFor(fileName: string, others: readonly Picture[]) {
  const extension = fileName.slice(fileName.lastIndexOf('.') + 1)
  for (let number = 0; ; number++) {
    const ending = `${number}.${extension}`
    const isTaken = ({ url, file, ending: own }: Picture) => (file ? own === ending : url.includes(`-image-${ending}`))
    if (!others.some(isTaken)) return ending
  }
}

function renamed(file: File, name: string) {
  const extension = name.slice(name.lastIndexOf('.') + 1)
  return new File([file], name, { type: `image/${extension === 'svg' ? 'svg+xml' : extension}` })
}

/** Gives the addresses of all pictures, once those that are files are stored under the model's name. */
export async function storePictures(pictures: readonly Picture[], pestIdentifier: string): Promise<ModelImage[]> {
  const nameOf = ({ ending }: Picture) => baseOf(pestIdentifier) + ending
  const fresh = pictures.filter((picture) => picture.file && picture.stored?.name !== nameOf(picture))
  if (fresh.length) {
    const files = fresh.map((picture) => renamed(picture.file!, nameOf(picture)))
    const upload = new EndpointUpload<{ awsResponses?: StoredFile[] }>('/api/uploadDiseasePestV2Images')
    const { awsResponses = [] } = (await upload.send(files)) ?? {}
    if (awsResponses.length !== fresh.length) throw new RemoteError('no-address', 'upload_failed')
    fresh.forEach((picture, at) => (picture.stored = { name: nameOf(picture), url: awsResponses[at]!.Location }))
  }
  return pictures.map(({ url, stored }) => ({ url: stored?.url ?? url }))
}

/** The pictures of one model while they are chosen. */
export function usePictures() {
  const pictures = ref<Picture[]>([])
  const made = new Set<string>()
  onScopeDispose(() => made.forEach((url) => URL.revokeObjectURL(url)))

  function add(files: readonly File[]) {
    if (pictures.value.length + files.length > MOST) return createToast('error', 'Maximum images reached', 'error')
    for (const file of files) {
      if (file.size >= TOO_LARGE) continue
      const url = URL.createObjectURL(file)
      made.add(url)
      pictures.value.push({ url, file, ending: endingFor(file.name, pictures.value) })
    }
    if (files.some(({ size }) => size >= TOO_LARGE))
      createToast('error', 'File size must be less than 100 KB!', 'error')
  }

  return {
    pictures,
    add,
    remove: (picture: Picture) => (pictures.value = pictures.value.filter(({ url }) => url !== picture.url)),
  }
}
