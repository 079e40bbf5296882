/*
 * Shows picked pictures in the text at once, under a temporary address, while they upload side by
 * side. That address is also the key by which a picture is found again when its upload ends, since
 * the user may have moved it by writing on. Uploads under way stand in a shared list, and those
 * left there are aborted when the Vue scope ends.
 */
import type { Editor } from '@tiptap/core'
import { onScopeDispose, shallowRef } from 'vue'
import { RemoteError } from '@/backend'
import { EndpointUpload } from '@/backend/uploads'
import { createToast, showError } from '@/notices'
import { pickFiles } from '@/phone/files'
import { t } from '@/texts'
import { freePlace } from './nodes'

const TYPES = ['image/gif', 'image/jpeg', 'image/png']

type Upload = EndpointUpload<{ files: { url: string }[] }>

/** Pictures of a text: each shows from its file until it is stored, and goes again when that fails. */
export function usePictures(editor: () => Editor | undefined, url: () => string | undefined) {
  // Shallow: only a new array is noticed, so the list is replaced and never changed in place.
  const running = shallowRef<Upload[]>([])

  /** Gives a picture its lasting address; without one it leaves the text. */
  function settle(shown: string, stored?: string) {
    editor()?.commands.command(({ tr }) => {
      // Walks the document as it was at the start. A new address moves nothing, but a deletion
      // shifts what follows, hence the mapping: once a figure of size 2 at 5 is gone, its copy
      // from 9 is deleted at 7.
      tr.doc.descendants((node, at) => {
        if (node.attrs.src !== shown) return
        if (stored) tr.setNodeAttribute(at, 'src', stored)
        else tr.delete(tr.mapping.map(at), tr.mapping.map(at + node.nodeSize))
      })
      return true
    })
    // Comes last, when no figure needs the temporary address any more.
    URL.revokeObjectURL(shown)
  }

  async function add(file: File) {
    const to = url()
    if (!to) return
    // The filter of a file picker is only a hint, so the type is checked again.
    if (!TYPES.includes(file.type)) return createToast('error', t('editor_wrong_picture') + file.name, 'error')
    const upload: Upload = new EndpointUpload(to)
    const shown = URL.createObjectURL(file)
    running.value = [...running.value, upload]
    const text = editor()
    text
      ?.chain()
      .focus()
      .insertContentAt(freePlace(text.state), { type: 'figure', attrs: { src: shown, alt: '' } })
      .run()
    try {
      const stored = (await upload.send(file))?.files?.[0]?.url
      if (!stored) throw new RemoteError('no-address', 'upload_failed')
      settle(shown, stored)
    } catch (error) {
      settle(shown)
      showError(error)
    } finally {
      // Filters the list as it is now, since other uploads may have come or gone during the wait.
      running.value = running.value.filter((other) => other !== upload)
    }
  }

  onScopeDispose(() => running.value.forEach((upload) => upload.abort()))

  return { running, addPictures: async () => Promise.all((await pickFiles(TYPES.join())).map(add)) }
}
