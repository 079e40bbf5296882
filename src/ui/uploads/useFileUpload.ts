import { computed, onScopeDispose, ref, shallowRef } from 'vue'
import { RemoteError, type StoredFile } from '@/backend'
import { EndpointUpload, MOST_BYTES } from '@/backend/uploads'
import { createToast, showError, showSuccess } from '@/notices'
import { t } from '@/texts'
import { useSaving } from '../useSaving'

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

  const { busy: uploading, save } = useSaving({
    isQuestion: true,
    showsProgress: true,
    async send(file: File, fields?: Record<string, string>) {
      const current = (upload.value = new EndpointUpload(url()))
      details.value = undefined
      fileName.value = file.name
      const answer = await current.send(file, fields)
      if (answer && !answer.awsResponse) throw new RemoteError('no-address', 'upload_failed')
      return answer?.awsResponse
    },
    done(file) {
      details.value = file
      if (stored) showSuccess(stored)
    },
    failed(error) {
      fileName.value = undefined
      showError(error)
    },
  })

  const pick = (file: File, fields?: Record<string, string>) =>
    file.size > most ? createToast('error', t(tooLarge), 'error') : save(file, fields)

  function remove() {
    fileName.value = details.value = undefined
  }

  onScopeDispose(() => upload.value?.abort())

  return {
    fileName,
    details,
    uploading,
    progress: computed(() => upload.value?.progress.value ?? 0),
    pick,
    remove,
  }
}
