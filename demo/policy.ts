import { createHash } from 'node:crypto'
import { isIP } from 'node:net'
import type { Settings } from '../src/backend/settings'

const urlOf = (address = '') => (URL.canParse(address) ? new URL(address) : undefined)

/** The site of an address, if it is another one. A backend's files come from where its WebSocket is. */
const siteOf = (address?: string) => urlOf(address)?.origin.replace(/^ws/, 'http')
const lineOf = (address?: string) => urlOf(address)?.origin.replace(/^http/, 'ws')

/** With all sites beside it: a gateway's script goes on at others of its own. */
function familyOf(address?: string) {
  const { protocol, host, hostname, origin } = urlOf(address) ?? {}
  if (!host || !hostname) return []
  const names = host.split('.')
  if (isIP(hostname) || names.length < 2) return [origin]
  return [origin, `${protocol}//*.${(names.length > 2 ? names.slice(1) : names).join('.')}`]
}

const tilesOf = ({ mapTiles = '', mapTileHosts = ['a', 'b', 'c'] }: Settings) =>
  [...mapTileHosts].map((name) => siteOf(mapTiles.replace('{s}', name)))

/** What stands in the page itself may run as it is. */
const ownScripts = (page: string) =>
  [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
    ([, script = '']) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
  )

const MEASURES = 'https://*.googletagmanager.com https://*.google-analytics.com https://*.analytics.google.com'

/** What the client's page may load and ask, by what the settings name. No other page may show it. */
export function pagePolicy(page: string, settings: Settings) {
  const { backend, embedProxy, placeSearch, videoHosts, checkoutScript, analyticsSettings } = settings
  const { cropV2PublicBucket: bucket } = settings
  // Another backend keeps its files where it likes. Staff put pictures into articles by their address.
  const files = urlOf(backend) ? 'https:' : ''
  const pictures = embedProxy ? 'https:' : files
  const gateway = familyOf(checkoutScript)
  const measures = analyticsSettings?.['Google Analytics']?.measurementIds?.length ? MEASURES : ''
  const own = ["'self'", 'data:', 'blob:', files, siteOf(backend)]

  const rules: Record<string, (string | undefined)[]> = {
    'default-src': ["'self'"],
    // The reader of codes on devices is compiled.
    'script-src': ["'self'", "'wasm-unsafe-eval'", ...ownScripts(page), ...gateway, measures],
    'style-src': ["'self'", "'unsafe-inline'", ...gateway],
    'img-src': [...own, pictures, siteOf(bucket?.bucket), ...tilesOf(settings), ...gateway, measures],
    'media-src': [...own, siteOf(settings.AnnouncementTutorialVideo)],
    'frame-src': ["'self'", files, siteOf(videoHosts?.embed), siteOf(settings.onboardingVideo), ...gateway],
    'form-action': ["'self'", files, siteOf(backend), ...gateway],
    'object-src': ["'none'"],
    'base-uri': ["'none'"],
    'frame-ancestors': ["'none'"],
    // The last one, which atHost() goes on with.
    'connect-src': [...own, lineOf(backend), siteOf(embedProxy), siteOf(placeSearch), ...gateway, measures],
  }
  return Object.entries(rules)
    .map(([name, sources]) => [name, ...new Set(sources.filter(Boolean))].join(' '))
    .join('; ')
}

/** Not every browser counts the WebSocket of the page's own host as its own. */
export const atHost = (policy: string, host = '') => (/^[\w.:[\]-]+$/.test(host) ? `${policy} ws://${host}` : policy)

/** The app does without settings that can't be read. */
export function settingsIn(file: string): Settings {
  try {
    return JSON.parse(file) ?? {}
  } catch {
    return {}
  }
}
