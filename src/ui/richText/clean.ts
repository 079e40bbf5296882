import DOMPurify from 'dompurify'

const TAGS = `p br hr h1 h2 h3 h4 b strong i em u s a blockquote ul ol li table colgroup col thead tbody tr th td
  figure figcaption img iframe div span`.split(/\s+/)
const ATTRIBUTES = ['href', 'src', 'alt', 'title', 'width', 'height', 'colspan', 'rowspan', 'allowfullscreen']

/** Older texts hold some more. Anything else between angle brackets was typed by somebody. */
const MARKUP = new RegExp(
  `</?(${[...TAGS, 'font', 'center', 'small', 'sub', 'sup', 'pre', 'code'].join('|')})(\\s[^<>]*)?/?>`,
  'i',
)
export const hasMarkup = (text: string) => MARKUP.test(text)

/**
 * Where a frame may lead: to a secure page of another site. A page of ours inside it could do whatever its reader may
 * do. Older texts leave the "https:" out.
 */
export function frameAddress(address: string | null | undefined): string | undefined {
  const whole = address?.replace(/^\/\//, 'https://')
  const url = whole && URL.canParse(whole) ? new URL(whole) : undefined
  return url?.protocol === 'https:' && url.origin !== location.origin ? whole : undefined
}

/** Formatted text as staff write it, without anything that could act; on demand also without what others show in it. */
export function cleanMarkup(markup: string, noFrames = false): DocumentFragment {
  const clean = DOMPurify.sanitize(markup, {
    ALLOWED_TAGS: noFrames ? TAGS.filter((tag) => tag !== 'iframe') : TAGS,
    ALLOWED_ATTR: ATTRIBUTES,
    RETURN_DOM_FRAGMENT: true,
  })!
  for (const frame of clean.querySelectorAll('iframe')) {
    const address = frameAddress(frame.getAttribute('src'))
    if (!address) {
      frame.remove()
      continue
    }
    frame.setAttribute('sandbox', 'allow-scripts allow-same-origin allow-popups allow-presentation')
    // Words first: a film loads once somebody has read down to it.
    frame.setAttribute('loading', 'lazy')
    frame.src = address
  }
  for (const picture of clean.querySelectorAll('img')) picture.setAttribute('loading', 'lazy')
  return clean
}
