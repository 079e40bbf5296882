import { computed, onScopeDispose, shallowRef } from 'vue'
import { SignedUploadService } from '@/backend'
import { showError } from '@/notices'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'
import type { Draft } from '../entry/draft'

/** Stores the photos of an observation, all at once. What has arrived is not sent again. */
export function usePhotoStore(draft: Pick<Draft, 'photos'>) {
  const uploads = shallowRef<SignedUploadService[]>()
  const isOpen = whilePageIsOpen()

  /** Whole percent of all photos together, from the first one sent until the entry is saved. */
  const progress = computed(() => {
    if (!uploads.value) return undefined
    const parts = uploads.value.map((upload) => Math.round(100 * upload.progress.value) || 0)
    return Math.round(parts.reduce((sum, part) => sum + part, 0) / parts.length)
  })

  /** Whether the entry may be saved: no photo is missing. */
  async function store(): Promise<boolean> {
    const missing = draft.photos.filter(({ address }) => !address)
    if (!missing.length) return true
    const started = missing.map(() => new SignedUploadService('scoutingPicsUploadS3'))
    uploads.value = started
    const sent = await Promise.allSettled(
      missing.map(async (photo, at) => {
        photo.address = await started[at]!.send(photo.file!)
        if (!photo.address) throw new Error('upload_failed')
      }),
    )
    const failed = sent.find((result) => result.status === 'rejected')
    if (failed && isOpen()) showError(failed.reason)
    return !failed
  }

  const end = () => (uploads.value = undefined)

  onScopeDispose(() => {
    uploads.value?.forEach((upload) => upload.abort())
  })
  return { progress, store, end }
}
