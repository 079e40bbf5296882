import type { UploadDirective } from '@/backend'
import { estimatedFileSizeKb, estimatedImageSizeKb } from '@/backend/uploads'

export type MediaType = 'image' | 'video'

const endings: Record<string, MediaType> = {
  png: 'image',
  jpeg: 'image',
  jpg: 'image',
  gif: 'image',
  mp4: 'video',
  mov: 'video',
}

const endingOf = (name: string) => name.split('.').at(-1)!
/** Capital letters are refused. */
export const mediaTypeOf = (name: string): MediaType | undefined => endings[endingOf(name)]
/** Of a stored file: drawings are never picked here, but some stand there from the start. */
export const shownTypeOf = (address: string) => (endingOf(address) === 'svg' ? 'image' : mediaTypeOf(address))

interface MediaUse {
  label: string
  width: number
  height: number
  /** By the estimate of `estimatedImageSizeKb`. */
  most: number
  image: UploadDirective
  video?: UploadDirective
}

export const MEDIA = {
  banner: {
    label: 'Banner on Dashboard',
    width: 320,
    height: 50,
    most: 400,
    image: 'inAppAnnouncementsBannerUploadS3',
  },
  story: {
    label: 'Upload Story',
    width: 1080,
    height: 1920,
    most: 400_000,
    image: 'inAppAnnouncementsImageUploadS3',
    video: 'inAppAnnouncementsVideoUploadS3',
  },
} satisfies Record<string, MediaUse>

/** Width and height in pixels; nothing for what is no picture. */
async function sizeOf(file: File) {
  const picture = await createImageBitmap(file).catch(() => undefined)
  return picture && { width: picture.width, height: picture.height }
}

interface Checked {
  fault?: string
  ready?: { file: File; to: UploadDirective }
}

async function checkImage(file: File, { width, height, most, image }: MediaUse): Promise<Checked> {
  const size = await sizeOf(file)
  if (!size) return {}
  if (size.width !== width || size.height !== height)
    return { fault: `The dimension of the image should be ${width}*${height}` }
  if (estimatedFileSizeKb(file) > most) return { fault: `The image size should be less than ${most} per image` }
  return { ready: { file: new File([file], file.name, { type: 'image/jpeg' }), to: image } }
}

function checkVideo(file: File, { most, video }: MediaUse): Checked {
  if (!video) return { fault: 'Please upload a banner image' }
  if (estimatedImageSizeKb(file.size) > most) return { fault: `The video size should be less than ${most} per video` }
  return { ready: { file, to: video } }
}

/** What is wrong with a file for this use, or where it goes. About a picture that can't be read there is nothing to say. */
export const checkMedia = async (file: File, use: MediaUse) =>
  mediaTypeOf(file.name) === 'video' ? checkVideo(file, use) : checkImage(file, use)
