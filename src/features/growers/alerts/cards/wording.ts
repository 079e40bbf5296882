import { words, type Advisory } from '@/features/growers/advisories'
import { hasText, t, type Params } from '@/texts'
import type { AlertRecord } from '../backend'

/** What a card says; nothing where its record tells nothing. */
export type Say = (alert: AlertRecord) => Advisory | undefined

/** All that texts may name of an alert. Plot and farm are records there; some alerts bring the names themselves. */
export function valuesOf({ plot, farm, ...alert }: AlertRecord): Params {
  const plain = Object.entries(alert).filter(([, value]) => ['string', 'number'].includes(typeof value))
  return { plotName: plot?.name, farmName: farm?.name, ...(Object.fromEntries(plain) as Params) }
}

/** Whether something from the server can be shown: a bare key tells a grower nothing. */
export const isReadable = (text: string) => hasText(text) || /\s/.test(text)

export const textOf =
  (key: string): Say =>
  (alert) =>
    words(t(key), valuesOf(alert))

/** "for Farm A, Plot 3." at the end of a line. */
export const placeAfter = (key?: string) =>
  ` <span class="text-alert">${key ? `${t(key)} ` : ''}__farmName__, __plotName__.</span>`
