import { RemoteError } from '@/backend'
import { fetchFile } from '@/limits'
import { dataUrlOf } from '@/phone/files'

/** A stored picture as a data URL, past any cache. */
export async function getBase64FromUrl(address: string): Promise<string> {
  const answer = await fetchFile(`${address}${address.includes('?') ? '&' : '?'}time=${Date.now()}`)
  if (!answer.ok) throw new RemoteError(answer.status)
  return dataUrlOf(await answer.blob())
}
