import { readLocal, writeLocal } from '@/texts'

const KEPT = 'hadNews'

/** Whether there was news when the plots were last shown: only then its place is held. */
export const hadNews = () => !!readLocal(KEPT)

export const rememberNews = (isThere: boolean) => writeLocal(KEPT, isThere ? 'yes' : '')
