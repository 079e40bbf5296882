/**
 * Describes what a player accepts and checks it at run time, where the types no longer help. Both
 * validators throw at the first fault they find and otherwise return the options with blanks taken
 * out of the ids, leaving the caller's objects unchanged. For stories, faultOf() words the fault
 * and validateItemOptions() adds the position.
 */
interface CommonOptions {
  /** Names the story in the order, in events and in the progress. Blanks don't count. */
  id: string
  /** Shown over the picture or the video. */
  overlay?: HTMLElement
}

export type VistaroItemOptions = CommonOptions &
  ({ type: 'image'; imageUrl: string; /** Seconds. */ duration: number } | { type: 'video'; videoUrl: string })

export interface VistaroConfigOptions {
  containerId?: string
  /**
   * Left out, this counts as true, as do default navigation and the handling of both buttons;
   * muted and nativeFullScreen count as false.
   */
  autostart?: boolean
  muted?: boolean
  /** The whole screen of the device instead of the page's. */
  nativeFullScreen?: boolean
  defaultNavigation?: boolean
  handleCloseButtonClick?: boolean
  handleMuteButtonClick?: boolean
  closeButton?: HTMLElement
  loader?: HTMLElement
  muteButton?: HTMLElement
  root?: HTMLElement
  order?: string[]
}

type Unchecked = Record<string, unknown>

/**
 * Takes out spaces inside the text too: "my story 1" becomes "mystory1". Tabs and line breaks
 * stay.
 */
const withoutBlanks = (text: string) => text.replaceAll(' ', '')
const isFilled = (value: unknown): value is string => typeof value === 'string' && !!value.trim()
const isRecord = (value: unknown): value is Unchecked => typeof value === 'object' && value !== null

function faultOf(item: Unchecked): string | undefined {
  if (!isFilled(item.id)) return 'id must be a string'
  if (item.overlay !== undefined && !(item.overlay instanceof HTMLElement))
    return 'overlay if present must be a HTML element'
  if (item.type === 'image') {
    if (!isFilled(item.imageUrl)) return 'imageUrl is not a valid string'
    const { duration } = item
    // NaN > 0 is false, so NaN is refused along with 0 and negative numbers.
    return typeof duration === 'number' && duration > 0 ? undefined : 'duration must be a positive integer'
  }
  if (item.type === 'video') return isFilled(item.videoUrl) ? undefined : 'videoUrl is not a valid string'
  return `Unknown item type ${String(item.type)}`
}

/** The stories with tidy ids; the first fault is thrown. */
export function validateItemOptions(list: unknown): VistaroItemOptions[] {
  if (!Array.isArray(list)) throw new Error('itemOptionsList must be an array')
  return list.map((item: unknown, index) => {
    if (!isRecord(item)) throw new Error(`invalid options at ${index}`)
    const fault = faultOf(item)
    // Positions count from 0: a fault in the second story ends in "at index 1".
    if (fault) throw new Error(`${fault} at index ${index}`)
    return { ...item, id: withoutBlanks(item.id as string) } as VistaroItemOptions
  })
}

const SWITCHES = [
  'autostart',
  'muted',
  'nativeFullScreen',
  'defaultNavigation',
  'handleCloseButtonClick',
  'handleMuteButtonClick',
] as const

export function validateConfigOptions(config: unknown): VistaroConfigOptions {
  // Null counts as no options, just like undefined.
  if (!config) return {}
  if (!isRecord(config)) throw new Error('invalid config options')
  for (const name of SWITCHES) {
    // An undefined switch passes as left out, but null is refused.
    if (config[name] !== undefined && typeof config[name] !== 'boolean')
      throw new Error(`${name} if present must be a valid boolean`)
  }
  for (const name of ['closeButton', 'loader'] as const) {
    if (config[name] !== undefined && !(config[name] instanceof HTMLElement))
      throw new Error(`${name} if present must be a html element`)
  }
  const { containerId } = config
  if (containerId === undefined) return config
  if (!isFilled(containerId)) throw new Error('containerId if present must be a non empty string')
  return { ...config, containerId: withoutBlanks(containerId) }
}
