import { fetchFile } from '@/limits'
import { readRecord, writeLocal } from '@/texts'

/** Public settings, fetched from /settings.json when the app starts. All are optional. */
export interface Settings {
  /** Address of the backend's WebSocket; without it, /websocket of the host that served the app. */
  backend?: string
  env?: string
  analyticsSettings?: { 'Google Analytics'?: { measurementIds?: string[] } }
  /** Tile address of the maps, with {z}, {x} and {y}; without it a plain grid is drawn. */
  mapTiles?: string
  /** What stands for {s} in the tile address, in turn. */
  mapTileHosts?: string[]
  /** A page that shows the document whose address it gets as `url`; without it, documents open themselves. */
  documentViewer?: string
  /** Tells what another site gives to show in place of a link, in the oEmbed format; it gets the link as `url`. */
  embedProxy?: string
  /** Finds places: gets words as `q` and answers in GeoJSON, each feature with its `display_name`. */
  placeSearch?: string
  conversions?: { rainfall?: { MM_TO_INCHES?: number } }
  cropV2PublicBucket?: { bucket?: string }
  /** Where an experience farm's guests read on; it is read off a screen, so it has to be whole. */
  referralUrl?: string
  /** Address of the customers' API, whose documentation is at /redoc below it. */
  APIServer?: string
  /** Addresses of what customers have agreed to. */
  documents?: {
    privacyPolicy?: string
    termsOfService?: string
    careWarrantyTerms?: string
    limitedWarrantyTerms?: string
  }
  AnnouncementTutorialVideo?: string
  onboardingVideo?: string
  /** Address of the film that shows how to restart a device. */
  deviceRestartVideo?: string
  kirvoAppAppStoreLink?: string
  kirvoAppPlayStoreLink?: string
  RazorpayKeyId?: string
  checkoutScript?: string
  merchant?: { name?: string; description?: string; image?: string }
  ownHosts?: string[]
  /** Whether the phone projects carry the key files of the message service. */
  pushMessages?: boolean
  /** Ids of the device's video on the video service, for those who follow English and Hindi best. */
  productVideos?: { en?: string; hi?: string }
  /** Address of a workbook that shows staff how optimum ranges are written. */
  optimumRangesTemplate?: string
  /** Ids of customers that nobody edits. */
  protectedCustomers?: string[]
  /** Addresses of files that show staff how a list of customers looks. */
  sampleLists?: { notifications?: string; announcements?: string; featureAlerts?: string }
  videoHosts?: { site?: string; short?: string; embed?: string }
}

export let settings: Settings = {}

const KEPT = 'settings'

async function fetchSettings() {
  for (;;) {
    const answer = await fetchFile('/settings.json').catch(() => undefined)
    if (answer && answer.status < 500) {
      settings = answer.ok ? await answer.json().catch(() => settings) : {}
      writeLocal(KEPT, JSON.stringify(settings))
      return
    }
    await new Promise((next) => setTimeout(next, 1000))
  }
}

/**
 * They name the backend, so nothing begins without them. Those of the last start will do until the host has answered;
 * it may have none.
 */
export async function loadSettings() {
  const fresh = fetchSettings()
  const kept = readRecord<Settings>(KEPT)
  if (kept) settings = kept
  else await fresh
}

/** Address of a picture in the public crop bucket. */
export const bucketUrl = (path: string) => {
  const bucket = settings.cropV2PublicBucket?.bucket ?? ''
  return `${bucket.replace(/\/$/, '')}/${path.split('/').map(encodeURIComponent).join('/')}`
}
