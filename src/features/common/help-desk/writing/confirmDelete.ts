/*
 * Asks before deleting an article, and turns a falsy answer from the server into a thrown
 * RemoteError.
 */
import { call, RemoteError } from '@/backend'
import { confirm } from '@/notices'

/** Whether an article was deleted. */
export const confirmDelete = (id: string, text: string) =>
  confirm({
    title: 'are_you_sure',
    text,
    tone: 'danger',
    async send() {
      if (!(await call('deleteArticle', id))) throw new RemoteError('not-deleted')
    },
  })
