import type { User, UserProfile } from '@/backend'
import { t } from '@/texts'

export const pictureOf = (user: User | undefined) => user?.profile?.imageUrl || '/user-default.png'

/** What the user does, on how much land, and with which crops. Only the land is set apart. */
export function aboutUser({ profession, land, crops }: UserProfile): string {
  const size = land?.value ? `${land.value} ${land.unit ?? ''}`.trim() : ''
  const grown = crops && `${t('profile_page_grows_label')} ${crops}`
  return [profession, size, grown].filter(Boolean).join(size ? ' | ' : ' ')
}
