import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { EndpointUpload, MOST_BYTES, type StoredFile } from '@/backend'
import { createToast, showError, showSuccess } from '@/notices'
import { t } from '@/texts'

interface Options {
  /** Bytes. */
  most?: number
  /** Text key for a file that is larger. */
  tooLarge?: string
  /** Text key for a file that is stored. */
  stored?: string
}

/** One picked file on its way to an endpoint: sent as soon as it is picked, forgotten when that fails. */
export function useFileUpload(
  url: () => string,
  { most = MOST_BYTES, tooLarge = 'upload_modal_file_size_error', stored }: Options = {},
) {
  const fileName = ref<string>()
  const details = shallowRef<StoredFile>()
  const upload = shallowRef<EndpointUpload>()

  async function pick(file: File, fields?: Record<string, string>) {
    if (upload.value) return
    if (file.size > most) return createToast('error', t(tooLarge), 'error')
    const current = (upload.value = new EndpointUpload(url()))
    details.value = undefined
    fileName.value = file.name
    try {
      const answer = await current.send(file, fields)
      if (answer && !answer.awsResponse) throw new Error('upload_failed')
      details.value = answer?.awsResponse
      if (answer && stored) showSuccess(stored)
    } catch (error) {
      fileName.value = undefined
      showError(error)
    } finally {
      upload.value = undefined
    }
  }

  function remove() {
    fileName.value = details.value = undefined
  }

  onScopeDispose(() => upload.value?.abort())

  return {
    fileName,
    details,
    uploading: computed(() => !!upload.value),
    progress: computed(() => upload.value?.progress.value ?? 0),
    pick,
    remove,
  }
}
