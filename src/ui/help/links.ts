import type { Entitlement } from '@/backend'

export interface VideoHosts {
  short?: string
  embed?: string
}

const escape = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')

/** Address under which a page may show a video, from any address that people copy. */
export function videoEmbedAddress(address: string | undefined, { short, embed }: VideoHosts = {}): string | undefined {
  const marks = ['v/', 'u/\\w/', 'embed/', 'watch\\?v=', '&v=', ...(short ? [`${escape(short)}/`] : [])]
  const id = new RegExp(`^.*(?:${marks.join('|')})([^#&?]*)`).exec(address ?? '')?.[1]
  return embed && id && /^[\w-]{11}$/.test(id) ? embed + id : undefined
}

/** Path and query of an address of this app; nothing for any other address. */
export function ownPath(address: string | undefined, hosts: readonly string[]): string | undefined {
  const [, host = '', path = ''] = /^(?:https?:\/\/)?([^/?#]+)(.*)$/is.exec(address ?? '') ?? []
  return hosts.includes(host.toLowerCase()) ? path || '/' : undefined
}

/** Where a customer may ask for support, if anywhere. */
export function supportPath(isEntitled: (name: Entitlement) => boolean): string | undefined {
  if (!isEntitled('ENABLE_HELP_SECTION') || !isEntitled('ENABLE_CUSTOMER_SUPPORT')) return undefined
  return isEntitled('ENABLE_AUDIO_TICKETING') ? '/raise-a-support-ticket' : '/support-desk-tickets'
}
