import type { User, UserProfile } from '@/backend'
import { t } from '@/texts'

export const pictureOf = (user: User | undefined) => user?.profile?.imageUrl || '/user-default.png'

/** What the user does, on how much land, and with which crops. */
export function aboutUser({ profession, land, crops }: UserProfile): string {
  const size = land?.value ? `${land.value} ${land.unit ?? ''}`.trim() : ''
  return [profession, size, crops && `${t('profile_page_grows_label')} ${crops}`].filter(Boolean).join(' | ')
}
