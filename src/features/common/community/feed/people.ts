import { collection } from '@/backend'
import { isSafeAddress, pathTo } from '@/format'
import { leavePage } from '@/notices'
import { go, hasAccess, user } from '@/session'

export const myId = () => user.value?._id ?? ''

/** What the feed shows of a user. */
export function authorOf(id: string | undefined) {
  const { name, profession, imageUrl } = (id ? collection('users').findOne(id)?.profile : undefined) ?? {}
  return { name, profession, picture: isSafeAddress(imageUrl) ? imageUrl : '/user-default.png' }
}

/** People stand beside comments that are being written. */
export const openProfile = (id: string) =>
  leavePage(() => go(id === myId() ? '/profile' : pathTo`/public-profile?user=${id}`))

export const mayDelete = (creator: string | undefined) => creator === myId() || hasAccess('SUPER_ADMIN')
