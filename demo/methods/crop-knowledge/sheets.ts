import type { StoredFile } from '../../../src/backend/uploads'
import type { Right } from '../../../src/backend/records'
import type { Caller } from '../../protocol/caller'
import { storedFile } from '../../uploads/store'
import { startParse, type KnowledgeFile } from '../../world'

/** Has a stored spreadsheet read. Of what the client says only file and name count: who and when the backend knows. */
export function queueSheet(
  caller: Caller,
  right: Right,
  _id: string,
  { Location }: Partial<StoredFile> = {},
  fileName: string,
  done?: (file: KnowledgeFile) => void,
) {
  const user = caller.need(right)
  const signedURL = String(Location)
  if (!storedFile(signedURL)?.length) caller.fail(400, 'upload_failed')
  const file: KnowledgeFile = {
    _id,
    fileName: String(fileName),
    uploadedOn: new Date(),
    uploadedBy: user._id,
    uploadedByName: user.profile?.name ?? '',
    email: user.emails?.[0]?.address ?? '',
    signedURL,
  }
  if (!startParse(file, done)) caller.fail(409, 'Another file is being read.')
}
