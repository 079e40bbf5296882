import { computed, onBeforeUnmount, shallowRef, watch } from 'vue'
import type { UploadDirective } from '@/backend'
import { SignedUploadService } from '@/backend/uploads'
import { useSaving } from '@/ui/useSaving'
import { whilePageIsOpen } from '@/ui/whilePageIsOpen'

interface Options {
  /** What is stored where; nothing when the file was refused. */
  prepare: (file: File) => Promise<{ file: File; to: UploadDirective } | undefined>
  done: (address: string, file: File) => void
  failed: () => void
  /** Told while a file is on its way, so that nothing goes out without it. */
  tell: (isOnItsWay: boolean) => void
}

/** Stores a file as soon as it is picked. What was dropped, or left with its page, changes nothing any more. */
export function useFileStore({ prepare, done, failed, tell }: Options) {
  const upload = shallowRef<SignedUploadService>()
  const isOpen = whilePageIsOpen()

  const { busy, save: store } = useSaving({
    isQuestion: true,
    showsProgress: true,
    async send(picked: File) {
      const ready = await prepare(picked)
      if (!ready || !isOpen()) return undefined
      const sending = (upload.value = new SignedUploadService(ready.to))
      try {
        return await sending.send(ready.file)
      } finally {
        upload.value = undefined
      }
    },
    done: (address, picked) => address && done(address, picked),
    failed,
  })

  const cancel = () => upload.value?.abort()

  watch(busy, tell, { flush: 'sync' })
  onBeforeUnmount(() => {
    cancel()
    if (busy.value) tell(false)
  })

  return { store, cancel, progress: computed(() => upload.value?.progress.value) }
}
