import { computed, onScopeDispose, shallowRef } from 'vue'
import type { UploadDirective } from '@/backend'
import { SignedUploadService } from '@/backend/uploads'
import { showError } from '@/notices'

interface Photo {
  file?: File
  /** Where it is stored. */
  address?: string
}

/** Stores the photos of an entry, all at once. What has arrived is not sent again. */
export function usePhotoStore(to: UploadDirective) {
  const uploads = shallowRef<SignedUploadService[]>()

  /** Whole percent of all photos together, from the first one sent until the entry is saved. */
  const progress = computed(() => {
    if (!uploads.value) return undefined
    const parts = uploads.value.map((upload) => Math.round(100 * upload.progress.value) || 0)
    return Math.round(parts.reduce((sum, part) => sum + part, 0) / parts.length)
  })

  /** Whether the entry may be saved: no photo is missing. */
  async function store(photos: readonly Photo[]): Promise<boolean> {
    if (uploads.value) return false
    const missing = photos.filter(({ address }) => !address)
    if (!missing.length) return true
    const started = missing.map(() => new SignedUploadService(to))
    uploads.value = started
    const sent = await Promise.allSettled(
      missing.map(async (photo, at) => {
        photo.address = await started[at]!.send(photo.file!)
      }),
    )
    const failed = sent.find((result) => result.status === 'rejected')
    if (failed && uploads.value === started) showError(failed.reason)
    return missing.every(({ address }) => address)
  }

  function end() {
    uploads.value = undefined
  }

  /** The entry stays, with its photos. */
  function callOff() {
    uploads.value?.forEach((upload) => upload.abort())
    end()
  }
  onScopeDispose(callOff)

  return { progress, store, end, callOff }
}
